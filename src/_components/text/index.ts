export { Text, type TextLook, type TextProps, type TextSize } from './Text';
