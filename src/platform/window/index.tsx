export { Modal as Window } from 'react-native';
