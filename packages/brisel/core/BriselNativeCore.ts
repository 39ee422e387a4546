import { realtime } from '@/platform/realtime';
import { settings } from '@/platform/settings';
import { BriselCore } from './BriselCore';

/** The core with the phone's real-time client. */
export class BriselNativeCore extends BriselCore {
  protected createPusher() {
    const { apiToken, accessToken, userId } = this.credentials;
    return realtime.connect({
      key: settings.CHAT_KEY ?? '',
      cluster: 'us2',
      host: settings.CHAT_HOST,
      authorization: {
        endpoint: `${settings.CHAT_API_URL}/chat/pusher/auth`,
        params: { accessToken, usuarioId: userId },
        headers: { Authorization: `Bearer ${apiToken}` },
      },
    });
  }
}
