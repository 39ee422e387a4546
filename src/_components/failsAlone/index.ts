export { FailsAlone } from './FailsAlone';
