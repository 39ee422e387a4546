export * from './getPhoneCode';
export * from './getResendUpdateNumberCode';
export * from './postLoginUser';
export * from './putConfirmPhoneNumberUpdate';
export * from './useLoginNavigation';
