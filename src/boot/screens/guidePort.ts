import { port } from '../../engine/port';

/** What the login asks of the tutorial, which comes later; the tutorial fills it. */
export const guidePort = port({
  /** The player starts without it. */
  setSkip: (_isSkip: boolean): void => {},
});
