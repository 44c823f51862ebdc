import { drawItem } from '../../../src/activity/draw/drawItem';
import {
  floorsOf,
  isLevelDone,
  LEVEL_FLOOR_DRAW,
  type LevelFloorAction,
  type LevelFloorConfig,
  type LevelFloorData,
  LevelStep,
} from '../../../src/activity/draw/pyramid/levelFloors';
import { sampleLevels } from '../../../src/activity/draw/pyramid/sampleLevels';
import type { Player } from '../server/Player';
import { charge, give } from '../things';
import { inPeriod, offer } from './activity';

class Climb implements LevelFloorData {
  levels = 1;
  layers = 1;
  gotIds: number[] = [];
}

const climbOf = (player: Player) => inPeriod(player, Climb);

/** Who pays for more than the level still has pays for what is left. */
offer<LevelFloorConfig, LevelFloorData, LevelFloorAction>(LEVEL_FLOOR_DRAW, {
  config: sampleLevels,
  dataOf: player => climbOf(player),
  act(player, action) {
    const climb = climbOf(player);
    if (action.id === LevelStep.Climb) {
      if (!isLevelDone(sampleLevels, climb)) return undefined;
      Object.assign(climb, { levels: climb.levels + 1, layers: 1, gotIds: [] });
      return {};
    }
    const left = floorsOf(sampleLevels, climb.levels).flatMap(({ floor, prizes }) =>
      prizes.filter(([id]) => !climb.gotIds.includes(id)).map(prize => ({ floor, prize })),
    );
    const drawn = left.slice(0, action.count);
    const cost = charge(player, [drawItem], drawn.length);
    if (!cost) return undefined;
    const newIds = drawn.map(({ prize: [id] }) => id);
    climb.gotIds = [...climb.gotIds, ...newIds];
    climb.layers = (left[drawn.length] ?? drawn.at(-1)!).floor;
    return {
      cost,
      reward: give(
        player,
        drawn.flatMap(({ prize }) => prize[1]),
      ),
      info: { newIds },
    };
  },
});
