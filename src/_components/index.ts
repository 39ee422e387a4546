export { ActionSheet } from './actionSheet';
export { BackArrow } from './backArrow';
export { BackNavigationBar, type BackNavigationBarProps } from './backNavigationBar';
export { Button, type ButtonColorScheme, type ButtonProps } from './button';
export { ButtonIcon } from './buttonIcon';
export { Carousel } from './carousel';
export { Dialog, DialogFailure, type DialogProps, DialogWarning } from './dialog';
export { DotsPagination } from './dotsPagination';
export { ErrorIllustration, GeneralError, Oops, Refusal } from './generalError';
export { Icon, type IconName, type IconSet, iconFont } from './icon';
export { If } from './if';
export { ImagePicker, type ImagePickerProps } from './imagePicker';
export { Input, type InputProps } from './input';
export { InputCheckbox } from './inputCheckbox';
export { InputDate, type InputDateProps } from './inputDate';
export { InputLine, type InputLineProps, useKeyboardVisible } from './inputLine';
export { InputRadio, type InputRadioProps } from './inputRadio';
export { InputTextArea, type InputTextAreaProps } from './inputTextArea';
export { Loader } from './loader';
export { LoaderFinalizingCreditCard } from './loaderFinalizingCreditCard';
export { MARKET_PRODUCT_ITEM_WIDTH } from './marketProduct';
export { closeWindows, ModalWindow } from './modalWindow';
export { letMouseSwipe } from './mouseSwipe';
export { NextPage } from './nextPage';
export { NumberIncrementer, NumberIncrementerItem } from './numberIncrementer';
export { OptionButton } from './optionButton';
export { PageWrapper } from './pageWrapper';
export { Picture } from './picture';
export { RadioButton, type RadioButtonProps } from './radioButton';
export { RELOAD_TAB_HEIGHT, RefreshControl } from './refreshControl';
export { RefreshFailure, ReloadLine } from './reloadLine';
export { ScrollToTopButton } from './scrollToTopButton';
export { Shimmer, Skeleton } from './skeleton';
export { StarsRating, type StarsRatingProps } from './starsRating';
export { Tag } from './tag';
export { Text, type TextFace, type TextLook, type TextProps, type TextSize } from './text';
export { Toggle } from './toggle';
export {
  ToggleList,
  type ToggleListProps,
  type ToggleSide,
  TopTabsToggle,
  type TopTabsToggleProps,
} from './topTabsToggle';
export { Touchable } from './touchable';
