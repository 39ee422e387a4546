export { deviceLine } from './deviceLine';
export { handleResponseError, handleThrowError } from './responseErrors';
