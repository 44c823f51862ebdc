import { port } from '../../engine/port';

/** What the login settles for the tutorial, whose code comes later. */
export const guidePort = port({
  /** The player starts without it. */
  isSkipped: false,
});
