import Pusher from 'pusher-js';
import { withPusher } from './withPusher';

export type * from './types';

export const realtime = withPusher(Pusher);
