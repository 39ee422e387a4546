export { Chat } from './Chat';
export { CHAT_OPENING_STATUS, MESSAGE_STATUS } from './core/statuses';
export { setFontFamilies } from './theme/theme';
