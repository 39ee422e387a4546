export { LoaderFinalizingCreditCard } from './LoaderFinalizingCreditCard';
