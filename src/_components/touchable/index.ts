export { Touchable } from '@/legacy-components/Touchable';
