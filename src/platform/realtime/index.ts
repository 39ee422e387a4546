import Pusher from 'pusher-js/react-native';
import { withPusher } from './withPusher';

export type * from './types';

export const realtime = withPusher(Pusher);
