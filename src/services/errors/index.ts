export { deviceLine } from './deviceLine';
export { handleResponseError, handleThrowError, textForPerson } from './responseErrors';
