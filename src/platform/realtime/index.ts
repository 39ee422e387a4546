import type Client from 'pusher-js';
import * as phoneClient from 'pusher-js/react-native';
import { withPusher } from './withPusher';

export type * from './types';

// The package's types promise a default export here too, but the file for phones has only this name.
const { Pusher } = phoneClient as unknown as { Pusher: typeof Client };

export const realtime = withPusher(Pusher);
