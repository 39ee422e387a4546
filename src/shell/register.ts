export { registerRootComponent as register } from 'expo';
