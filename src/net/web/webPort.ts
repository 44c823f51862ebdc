import type { Dictionary } from '../../core/collections/Dictionary';
import { signing } from '../../core/settings';
import type { HostType } from './HostType';

export type WebParams = Dictionary<string, string | number>;
/** `error` is set or `text` is. */
export type WebCallback = (error: Error | undefined, text?: string) => void;

interface WebPort {
  http(): {
    get(address: string, callback?: WebCallback, params?: WebParams, args?: unknown[], pack?: boolean): void;
    post(address: string, body: string, callback?: WebCallback, pack?: boolean): void;
  };
  hosts(): { getHost(type: HostType): string | undefined; readonly PtId: string };
  agent(): {
    readonly serVer: string;
    readonly osCode: string;
    readonly channel: string;
    readonly subChannel: string;
    /** Secret. */
    readonly signSuffix: string;
  };
}

/** Filled by the HTTP client, the host configuration and the account manager. */
export const webPort: WebPort = {
  http: () => ({ get() {}, post() {} }),
  hosts: () => ({ getHost: () => undefined, PtId: '' }),
  agent: () => ({ serVer: '100', osCode: '', channel: '', subChannel: '', signSuffix: signing.web }),
};
