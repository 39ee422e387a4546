import { offer, record } from '../phone';
import type { Updates } from './types';

let available = false;

offer('updates', {
  publish() {
    available = true;
  },
});

export const updates: Updates = {
  async download() {
    record('updates', 'checked');
    return available;
  },
  async install() {
    record('updates', 'installed');
    globalThis.location?.reload();
  },
};
