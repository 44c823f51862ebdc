import { port } from './port';

/** What the game asks about the machine it runs on. The drivers fill it; tests may set every value. */
export const system = port({
  /** 100 mobile browser, 101 desktop browser; the others are mini-game hosts. */
  platform: 101,
  isBrowser: true,
  isNative: false,
  isMobile: false,
  osName: '',
  osVersion: '',
  /** Begins with "2": the client log then adds window and safe-area sizes. */
  version: '2.4.0',
});
