export * from './getPhoneCode';
export * from './getResendUpdateNumberCode';
export * from './postLoginUser';
export * from './putConfirmPhoneNumberUpdate';
export { CODE_UNDER_WAY, codeFailureText } from './translateCodeFailure';
export * from './useLoginNavigation';
