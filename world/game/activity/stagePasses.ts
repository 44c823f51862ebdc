import { ActPassLevelTable } from '../../../src/activity/ActPassLevelTable';
import { ActPassTable } from '../../../src/activity/ActPassTable';
import { isDue, isLeft, type PassRow } from '../../../src/activity/purchase/pass/passes';
import {
  type AdventureClaim,
  type AdventureData,
  type AdventureStage,
  adventureRows,
} from '../../../src/activity/purchase/stagePass/adventurePass';
import {
  type HonorClaim,
  HonorClaimKind,
  type HonorConfig,
  type HonorData,
  honorLevels,
  honorRows,
} from '../../../src/activity/purchase/stagePass/honorPass';
import type {
  HonorTaskClaim,
  HonorTaskConfig,
  HonorTaskData,
} from '../../../src/activity/purchase/stagePass/honorTasks';
import {
  type RebateClaim,
  type RebateData,
  type RebateStage,
  rebateRows,
} from '../../../src/activity/purchase/stagePass/rebatePass';
import {
  sampleAdventureRows,
  sampleAdventureStages,
  sampleHonorConfig,
  sampleHonorTasks,
  sampleRebateStages,
} from '../../../src/activity/purchase/stagePass/sampleStages';
import type { Thing } from '../../../src/bag/item/ItemTable';
import { EATYE } from '../../../src/data/EATYE';
import { GoodsState } from '../../../src/data/GoodsState';
import { packGoods } from '../../centre/orders';
import { now } from '../../clock';
import { filled } from '../../tables/filled';
import { Adventure } from '../adventure/adventure';
import { onDeed } from '../deeds';
import { Climbs } from '../dungeon/towers';
import type { Player } from '../server/Player';
import { give } from '../things';
import { inPeriod, offer, tellData } from './activity';
import { countTasks, takeTask, tasksOf } from './actTasks';
import { PlayerPasses } from './PlayerPasses';

/** What waits in these rows; nothing when there is none. */
function rewardOf(player: Player, due: readonly PassRow[]) {
  const things = due.flatMap(({ free, paid, freeState, paidState }): Thing[] => [
    ...(freeState === GoodsState.CANGET ? free : []),
    ...(paidState === GoodsState.CANGET ? paid : []),
  ]);
  return things.length ? { reward: give(player, things) } : undefined;
}

// ---------------------------------------------------------------- the pass of the tower

/** By stage, once the player has come to it. */
class RebatePasses {
  readonly stages: Required<RebateData>[] = [];
}

const rebateRowsOf = (player: Player, pass: Required<RebateData>) =>
  rebateRows(sampleRebateStages[pass.stage - 1]!, pass, player.get(Climbs).of()!.floor - 1);

/** When everything is taken the next stage begins. */
function rebatePassOf(player: Player): Required<RebateData> {
  const { stages } = player.get(RebatePasses);
  const last = stages.at(-1);
  const isOver = !last || (stages.length < sampleRebateStages.length && !rebateRowsOf(player, last).some(isLeft));
  if (!isOver) return last;
  const unlockedFlag = player.get(PlayerPasses).areBought;
  const next = { stage: stages.length + 1, unlockedFlag, unlockGoodsId: packGoods(30), received: [] };
  stages.push(next);
  return next;
}

offer<readonly RebateStage[], RebateData, RebateClaim>(EATYE.TowerBounty, {
  config: sampleRebateStages,
  dataOf: rebatePassOf,
  act(player, { stage }) {
    const pass = rebatePassOf(player);
    const due = pass.unlockedFlag && stage === pass.stage ? rebateRowsOf(player, pass).filter(isDue) : [];
    const claimed = due.map(({ id }) => ({ code: id, freeClaimed: true, paidClaimed: true }));
    pass.received = [...pass.received, ...claimed];
    return rewardOf(player, due);
  },
  buy(player) {
    const pass = rebatePassOf(player);
    if (pass.unlockedFlag) return undefined;
    pass.unlockedFlag = true;
    return [];
  },
});

// ---------------------------------------------------------------- the pass of the adventure

class AdventurePass {
  now?: Required<AdventureData>;
}

const adventureRowsOf = (player: Player, pass: Required<AdventureData>) =>
  adventureRows(pass, player.get(Adventure).stage);

/** The next stage begins when the time is over, but who has bought this one can take everything first. */
function adventurePassOf(player: Player): Required<AdventureData> {
  const kept = player.get(AdventurePass);
  const before = kept.now;
  const [, , length] = sampleAdventureStages[0]!;
  const isRunning = before && now() < before.beginDt + length;
  if (before && (isRunning || (before.unlockedFlag && adventureRowsOf(player, before).some(isLeft)))) return before;
  const stage = Math.min((before?.stage ?? 0) + 1, sampleAdventureStages.length);
  kept.now = {
    stage,
    beginDt: now(),
    unlockedFlag: player.get(PlayerPasses).areBought,
    unlockGoodsId: packGoods(68),
    hangUpRows: sampleAdventureRows(stage),
    received: [],
  };
  return kept.now;
}

offer<readonly AdventureStage[], AdventureData, AdventureClaim>(EATYE.Act5, {
  config: sampleAdventureStages,
  dataOf: adventurePassOf,
  act(player) {
    const pass = adventurePassOf(player);
    const due = adventureRowsOf(player, pass).filter(isDue);
    const others = pass.received.filter(({ hangUpCode }) => !due.some(({ id }) => id === hangUpCode));
    const claimed = due.map(({ id }) => ({ hangUpCode: id, freeClaimed: true, paidClaimed: pass.unlockedFlag }));
    pass.received = [...others, ...claimed];
    return rewardOf(player, due);
  },
  buy(player) {
    const pass = adventurePassOf(player);
    if (pass.unlockedFlag) return undefined;
    pass.unlockedFlag = true;
    return [];
  },
});

// ---------------------------------------------------------------- the honour pass

/** Whatever the player does. */
const EXP = 10;

const levels = honorLevels(EATYE.Act303, filled(ActPassLevelTable));

class HonorPass {
  level = 0;
  exp = 0;
  activated = false;
  freeClaimedIds: number[] = [];
  paidClaimedIds: number[] = [];
}

const honorPassOf = (player: Player) => inPeriod(player, HonorPass);

offer<HonorConfig, HonorData, HonorClaim>(EATYE.Act303, {
  config: sampleHonorConfig,
  dataOf: honorPassOf,
  act(player, { operT, level }) {
    const pass = honorPassOf(player);
    const isMeant = ({ id }: PassRow) => operT === HonorClaimKind.All || id === level;
    const due = honorRows(levels, pass).filter(row => isMeant(row) && isDue(row));
    for (const { id, freeState, paidState } of due) {
      if (freeState === GoodsState.CANGET) pass.freeClaimedIds.push(id);
      if (paidState === GoodsState.CANGET) pass.paidClaimedIds.push(id);
    }
    return rewardOf(player, due);
  },
  buy(player) {
    const pass = honorPassOf(player);
    if (pass.activated) return undefined;
    pass.activated = true;
    return [];
  },
});

onDeed(player => {
  const pass = honorPassOf(player);
  pass.exp += EXP;
  pass.level = levels.findLast(({ exp }) => exp <= pass.exp)?.level ?? 0;
  tellData(EATYE.Act303, player);
});

const [codes] = sampleHonorTasks;
const tasks = codes.map(code => filled(ActPassTable).get(code)!);
countTasks(
  EATYE.Act306,
  tasks.map(({ code, taskType, target }) => ({ id: code, deed: taskType, goal: target![0]! })),
);

offer<HonorTaskConfig, HonorTaskData, HonorTaskClaim>(EATYE.Act306, {
  config: sampleHonorTasks,
  dataOf: player => ({
    taskL: tasksOf(player, EATYE.Act306).map(({ received, ...task }) => ({ ...task, isClaimed: received })),
  }),
  act(player, { code }) {
    const things = tasks.find(task => task.code === code)?.rewards as readonly Thing[] | undefined;
    return things && takeTask(player, EATYE.Act306, code) ? { reward: give(player, things) } : undefined;
  },
});
