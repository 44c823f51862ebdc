import { Logger } from '../../core/log/Logger';

/** What an app or a host sent as JSON. Damaged, it is no message at all. */
export function parseMessage(text: string): Record<string, unknown> {
  try {
    return Object(JSON.parse(text));
  } catch (error) {
    Logger.error('The host sent something that is no message', error);
    return {};
  }
}
