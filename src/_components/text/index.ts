export { Text, type TextFace, type TextLook, type TextProps, type TextSize } from './Text';
