import type { Dictionary } from '../../core/collections/Dictionary';
import { signing } from '../../core/settings';
import { port } from '../../engine/port';
import type { HostType } from './HostType';

export type WebParams = Dictionary<string, string | number>;
/** `error` is set or `text` is. `args` is what came with the request. */
export type WebCallback = (error: Error | undefined, text?: string, args?: unknown) => void;

interface WebPort {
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

/** Filled by the host configuration and the account manager. */
export const webPort = port<WebPort>({
  hosts: () => ({ getHost: () => undefined, PtId: '' }),
  agent: () => ({ serVer: '100', osCode: '', channel: '', subChannel: '', signSuffix: signing.web }),
});
