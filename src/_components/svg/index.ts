export { AppUpdatePhoneSvg } from './AppUpdatePhoneSvg';
export { AppUpdateSvg } from './AppUpdateSvg';
export { ChangePhoneNumberSvg } from './ChangePhoneNumberSvg';
export { CouponIcon } from './CouponIcon';
export { CouponSvg } from './CouponSvg';
export { CreditCardSVG } from './CreditCardSVG';
export { FeedbackLimitSvg } from './FeedbackLimitSvg';
export { FidelityCardSvg } from './FidelityCardSvg';
export { FullAgendaSvg } from './FullAgendaSvg';
export { MaintenanceSvg } from './MaintenanceSvg';
export { MapPinSvg } from './MapPinSvg';
export { NoAddressSvg } from './NoAddressSvg';
export {
  ErrorCartSVG,
  OrderExchangesMadeSVG,
  OrderExchangeTimeEndedSVG,
  OrderNeedsChangesSVG,
  OrderPlacedSvg,
  ProductsCanceledSVG,
} from './OrderBag';
export { PaymentSvgConfirmed } from './PaymentSvgConfirmed';
export { PaymentSvgError } from './PaymentSvgError';
export { PaymentSvgNupay } from './PaymentSvgNupay';
export { PaymentSvgNupayAcronym } from './PaymentSvgNupayAcronym';
export { PaymentSvgNupaySplash } from './PaymentSvgNupaySplash';
export { PaymentSvgPicpay } from './PaymentSvgPicpay';
export { PlaceDeliveryNotAllowedSVG } from './PlaceDeliveryNotAllowedSVG';
export { PlaceSvgDeliveryman } from './PlaceSvgDeliveryman';
export { PresentSvg } from './PresentSvg';
export { SuccessfulFlowSvg } from './SuccessfulFlowSvg';
export { TarvoLogo } from './TarvoLogo';
export { UnservedCitySvg } from './UnservedCitySvg';
export { WarningSVG } from './WarningSVG';
