import { EntityType } from '../../../src/data/EntityType';
import { FrameMsg } from '../../../src/player/frame/FrameMsg';
import { HeadFrameTable } from '../../../src/player/frame/HeadFrameTable';
import { DAY, now } from '../../clock';
import { filled } from '../../tables/filled';
import { expires } from '../expiry';
import { answers } from '../server/answers';
import { charge, give, keeps } from '../things';
import { PlayerRole } from './role';

/** What the player has for their picture. */
export class PlayerFrames {
  frames: { frameId: number; expireTime: number }[] = [];

  owns(code: number): boolean {
    return this.frames.some(({ frameId }) => frameId === code);
  }

  /** Until then, or for ever. */
  add(frameId: number, expireTime = 0) {
    const frame = { frameId, expireTime };
    this.frames = [...this.frames.filter(known => known.frameId !== frameId), frame];
    return frame;
  }
}

const rowOf = (code: number) => filled(HeadFrameTable).get(code);

export const frames = answers(FrameMsg, {
  frameList: (_request, player) => ({ frames: player.get(PlayerFrames).frames }),
  frameUnlock({ frameId: code }, player) {
    const costs = rowOf(code)?.consume ?? [];
    const cost = costs.length && !player.get(PlayerFrames).owns(code) && charge(player, costs);
    return cost ? { reward: give(player, [[EntityType.HeadFrame, code, 1]]), cost } : { err: 1 };
  },
});

keeps(EntityType.HeadFrame, {
  knows: code => rowOf(code) !== undefined,
  add(player, code) {
    const days = Number.parseInt(rowOf(code)!.obtainText, 10);
    return { frames: [player.get(PlayerFrames).add(code, days ? now() + days * DAY : 0)] };
  },
});

expires(player => {
  const owned = player.get(PlayerFrames);
  const left = owned.frames.filter(({ expireTime }) => !expireTime || expireTime > now());
  if (left.length === owned.frames.length) return;
  owned.frames = left;
  const { info } = player.get(PlayerRole);
  if (!owned.owns(Number(info.frame))) info.frame = '';
  player.afterAnswer(() => player.push(FrameMsg, 'framePush', { frames: left, frame: info.frame }));
});
