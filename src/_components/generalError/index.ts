export { ErrorIllustration } from './ErrorIllustration';
export { GeneralError } from './GeneralError';
export { Oops } from './Oops';
export { Refusal } from './Refusal';
