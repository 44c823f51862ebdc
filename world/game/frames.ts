import { FrameMsg } from '../../src/player/frame/FrameMsg';
import { answers } from './server/answers';

/** What the player has for their picture. */
export class PlayerFrames {
  readonly frames: { frameId: number; expireTime: number }[] = [];

  owns(code: number): boolean {
    return this.frames.some(({ frameId }) => frameId === code);
  }
}

/** Frames cost nothing here. */
export const frames = answers(FrameMsg, {
  frameList: (_request, player) => ({ frames: player.get(PlayerFrames).frames }),
  frameUnlock({ frameId }, player) {
    const owned = player.get(PlayerFrames);
    if (owned.owns(frameId)) return { err: 1 };
    const frame = { frameId, expireTime: 0 };
    owned.frames.push(frame);
    return { reward: { frames: [frame] } };
  },
});
