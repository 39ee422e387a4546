export { LoginNavigator as default } from './LoginNavigator';
export { Onboarding } from './onboarding/Onboarding';
export { InsertPhoneCode } from './phoneCode/InsertPhoneCode';
export { SignIn } from './signIn/SignIn';
