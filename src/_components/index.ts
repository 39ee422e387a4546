export { ActionSheet } from './actionSheet';
export { BackArrow } from './backArrow';
export { BackNavigationBar } from './backNavigationBar';
export { Button, type ButtonProps } from './button';
export { ButtonIcon } from './buttonIcon';
export { Carousel } from './carousel';
export { DarkClock } from './darkClock';
export { Dialog, DialogFailure, DialogWarning } from './dialog';
export { DotsPagination } from './dotsPagination';
export { GeneralError, Refusal } from './generalError';
export { Icon, type IconName } from './icon';
export { ImagePicker } from './imagePicker';
export { Input } from './input';
export { InputCheckbox } from './inputCheckbox';
export { InputDate } from './inputDate';
export { InputLine, type InputLineProps } from './inputLine';
export { InputRadio } from './inputRadio';
export { InputTextArea } from './inputTextArea';
export { KeyboardFrame } from './keyboardFrame';
export { Loader } from './loader';
export { LoaderFinalizingCreditCard } from './loaderFinalizingCreditCard';
export { MARKET_PRODUCT_ITEM_WIDTH } from './marketProduct';
export { ModalWindow } from './modalWindow';
export { letMouseSwipe } from './mouseSwipe';
export { NextPage } from './nextPage';
export { NumberIncrementer, NumberIncrementerItem } from './numberIncrementer';
export { OptionButton } from './optionButton';
export { PageWrapper } from './pageWrapper';
export { Picture } from './picture';
export { RadioButton } from './radioButton';
export { RefreshControl } from './refreshControl';
export { RefreshFailure, ReloadLine } from './reloadLine';
export { ScrollToTopButton } from './scrollToTopButton';
export { Shimmer, Skeleton } from './skeleton';
export { StarsRating } from './starsRating';
export { Tag } from './tag';
export { Text, type TextProps } from './text';
export { TextField } from './textField';
export { SwitchMark, Toggle } from './toggle';
export {
  ToggleList,
  type ToggleSide,
  TopTabsToggle,
} from './topTabsToggle';
export { Touchable } from './touchable';
