/*
 * Runs a board of 36 cells for each of four activities: the player picks the final reward, pays
 * for each cell and may go on to the next floor once that reward is won. A request reaches the
 * kept Floor through floorOf, which makes floor 1 when there is none yet. Then openCell and choose
 * change that Floor in place, while the step onwards puts a new one from nextFloor under the same
 * id.
 */
import {
  type FloorAction,
  type FloorConfig,
  type FloorData,
  FloorStep,
  FloorType,
  favouriteOf,
  rewardsIn,
  tierOf,
  timesWon,
} from '../../../src/activity/draw/floors/floorDraw';
import { normalCounts, sampleFloors } from '../../../src/activity/draw/floors/sampleFloors';
import { EATYE } from '../../../src/data/EATYE';
import type { Player } from '../server/Player';
import { charge, give } from '../things';
import { inPeriod, offer } from './activity';

const { LOW, MID, HIGH } = FloorType;
/** Of the floors, again and again. */
const types = [LOW, LOW, MID, LOW, MID, HIGH];
/**
 * Floors count from 1 and the pattern has six: floor 6 is HIGH, and floor 7 takes index 6 % 6 = 0,
 * so LOW again.
 */
const typeOf = (floor: number) => types[(floor - 1) % types.length]!;
const CELLS = 36;
const rewards = rewardsIn(sampleFloors);
const things = new Map([...rewards.normal, ...rewards.final, ...rewards.special]);

interface Floor extends FloorData {
  floor: number;
  floorType: FloorType;
  zMap: number[];
  floorList: [id: number][];
  finalInfo: { code: number; got: number };
  codeMap: [id: number, times: number][];
}

/** By activity. */
class Floors {
  readonly floors = new Map<number, Floor>();
}

function nextFloor(floor: number, last?: Floor): Floor {
  const floorType = typeOf(floor);
  // An id is 100 times the floor type plus the place from 1, repeated as often as its count says.
  // The special id is added behind these below and must stay last, as nextIn takes it from the
  // end.
  const hidden = normalCounts.flatMap((count, i) => Array<number>(count).fill(100 * floorType + i + 1));
  const wanted = last ? favouriteOf(last, floorType) : 0;
  // A favourite is chosen beforehand only while it was won fewer times than its limit. Otherwise
  // the code is 0, and openCell refuses until the player has chosen.
  const isLeft = wanted > 0 && timesWon(last!, wanted) < limitOf(floorType, wanted);
  const comes = (type: FloorType) => {
    let next = floor + 1;
    while (typeOf(next) !== type) next++;
    return next;
  };
  // `last` is spread first: the favourites stay, and what belongs to one floor is overwritten.
  return {
    ...last,
    floor,
    floorType,
    zMap: Array<number>(CELLS).fill(0),
    floorList: [...hidden, 100 * floorType + 90].map(id => [id]),
    finalInfo: { code: isLeft ? wanted : 0, got: 0 },
    nextFloors: [LOW, MID, HIGH].map(comes),
    codeMap: last?.codeMap ?? [],
  };
}

const limitOf = (type: FloorType, id: number) =>
  tierOf(sampleFloors, type)[1].find(([final]) => final === id)?.[4] ?? 0;

const floorsOf = (player: Player) => inPeriod(player, Floors).floors;

function floorOf(player: Player, id: number): Floor {
  const floors = floorsOf(player);
  const floor = floors.get(id) ?? nextFloor(1);
  floors.set(id, floor);
  return floor;
}

/** What the next cell holds: the rewards of a floor come mixed, the special one as the ninth and the final one as the 14th. */
function nextIn({ zMap, floorList, finalInfo }: Floor): number {
  // Only the number of opened cells decides, not which one was picked, so this must run before the
  // new id is written to zMap.
  const opened = zMap.filter(Boolean).length;
  if (opened === 13) return finalInfo.code;
  const place = opened - (opened > 13 ? 1 : 0);
  if (place === 8) return floorList.at(-1)![0];
  // With 20 cells open, place is 19 and normal is 18, for the final and the special one are left
  // out. Steps of 13 reach each normal entry once as long as their number is no multiple of 13.
  const normal = place - (place > 8 ? 1 : 0);
  return floorList[(normal * 13) % (floorList.length - 1)]![0];
}

function openCell(player: Player, floor: Floor, cell: number) {
  const { zMap, finalInfo, codeMap } = floor;
  // A cell outside 1 to 36 reads as undefined and is refused like an opened one.
  if (zMap[cell - 1] !== 0 || !finalInfo.code) return undefined;
  const cost = charge(player, sampleFloors[6]);
  if (!cost) return undefined;
  const id = nextIn(floor);
  zMap[cell - 1] = id;
  if (id === finalInfo.code) {
    finalInfo.got = 1;
    // This makes a new array, because nextFloor hands the same codeMap on to the following floor.
    floor.codeMap = [...codeMap.filter(([code]) => code !== id), [id, timesWon(floor, id) + 1]];
  }
  return { cost, reward: give(player, [things.get(id)!]) };
}

const favourites = { [LOW]: 'lowDefault', [MID]: 'midDefault', [HIGH]: 'luxury' } as const;

function choose(floor: Floor, kind: FloorType, code: number, isDefault: number) {
  const { floorType, finalInfo } = floor;
  // A code that the tier doesn't have gets the limit 0, so it is refused here too.
  if (kind !== floorType || finalInfo.got || timesWon(floor, code) >= limitOf(kind, code)) return undefined;
  finalInfo.code = code;
  if (isDefault) floor[favourites[kind as keyof typeof favourites]] = code;
  return {};
}

for (const id of [EATYE.Act340, EATYE.Act1340, EATYE.Act2340, EATYE.Act3340]) {
  offer<FloorConfig, FloorData, FloorAction>(id, {
    config: sampleFloors,
    baseId: id === EATYE.Act340 ? 0 : EATYE.Act340,
    dataOf: player => floorOf(player, id),
    act(player, action) {
      const floor = floorOf(player, id);
      if (action.id === FloorStep.Open) return openCell(player, floor, action.args);
      if (action.id === FloorStep.Choose) return choose(floor, action.kind, action.code, action.isDefault);
      // Any other step means going on, which needs the final reward; the remaining cells may stay
      // closed.
      if (!floor.finalInfo.got) return undefined;
      floorsOf(player).set(id, nextFloor(floor.floor + 1, floor));
      return {};
    },
  });
}
