export { GeneralError } from './GeneralError';
export { Refusal } from './Refusal';
