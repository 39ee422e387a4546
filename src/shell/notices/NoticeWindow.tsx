export { Modal as NoticeWindow } from 'react-native';
