import { AttrId } from '../../data/AttrId';
import { BattleCamp, BattleResult } from '../../data/BattleEnum';
import { TriggerType } from '../../data/TriggerType';
import { WinWay } from '../BattleViewEnum';
import { isFighting } from './BattleUnit';
import type { BattleWorld } from './BattleWorld';
import { executeHit, skillFinished } from './casts';
import { roundBegin, roundEnd, takeTurn } from './RoundProcessor';
import { applyTaps, castTaps } from './taps';

/** Computes a battle in steps: in each, what has been shown happens, then perhaps one unit acts. */
export const BattleLoop = {
  /** Seconds since the last step, as fast as the battle is played. */
  tick(world: BattleWorld, elapsed: number): void {
    if (world.isEnd) return;
    castTaps(world);
    applyTaps(world);
    if (!world.isSleep) playRound(world, elapsed);
    if (world.unitDied) checkEnd(world);
    world.unitDied = false;
    if (!world.isEnd) return;
    world.shownResults.length = 0;
    world.agency.onBattleEnd(world.battleResult);
  },
};

function playRound(world: BattleWorld, elapsed: number): void {
  if (world.roundReady && !world.doList.length) beginRound(world);
  applyShown(world);
  endWaits(world, elapsed);
  if (!world.waits.length) {
    // What answers to the end of a skill comes before the next turn.
    const ended = world.endedWaits.splice(0);
    for (const { caster, skillID } of ended) skillFinished(caster, skillID, world);
    if (!world.waits.length) takeTurn(world);
  }
  if (!world.doList.length && !world.waits.length) endRound(world);
}

function beginRound(world: BattleWorld): void {
  const { agency, triggers, round } = world;
  world.roundReady = false;
  agency.onRoundStart(round);
  if (round === 1) triggers.fireAll(TriggerType.BattleStart);
  triggers.fireAll(TriggerType.RoundStart);
  const speed = AttrId.Speed;
  world.doList = world.units.filter(isFighting).sort((a, b) => b.getAttr(speed) - a.getAttr(speed));
  world.isSleep = world.isWiped(BattleCamp.Attacker);
  roundBegin(world);
}

/** Hits that have been shown happen now, and with them what they set off and is shown at once. */
function applyShown(world: BattleWorld): void {
  for (let result = world.shownResults.shift(); result; result = world.shownResults.shift()) {
    const { casterId, skillId, idxID } = result;
    const wait = waitOf(world, casterId, skillId);
    const index = wait?.hits.findIndex(hit => hit.id === idxID) ?? -1;
    if (!wait || index < 0) continue;
    const [hit] = wait.hits.splice(index, 1);
    executeHit(wait.caster, hit!, world);
    if (wait.quick && !wait.hits.length) wait.timeout = 0;
  }
}

/** A wait ends when its show is over, or when it takes too long. */
function endWaits(world: BattleWorld, elapsed: number): void {
  for (const { fromId, skillID, lastId = Number.POSITIVE_INFINITY } of world.finishedSkills.splice(0)) {
    const wait = waitOf(world, fromId, skillID);
    if (!wait) continue;
    wait.hits = wait.hits.filter(({ id }) => id > lastId);
    if (!wait.hits.length) wait.timeout = -1;
  }
  const { waits } = world;
  if (!waits.length) return;
  world.waits = [];
  for (const wait of waits) {
    wait.timeout -= elapsed;
    (wait.timeout < 0 ? world.endedWaits : world.waits).push(wait);
  }
}

const waitOf = ({ waits }: BattleWorld, casterId: number, skillID: number) =>
  waits.find(wait => wait.caster.id === casterId && wait.skillID === skillID);

function endRound(world: BattleWorld): void {
  world.agency.onRoundEnd(world.round);
  world.round++;
  world.roundReady = true;
  roundEnd(world);
  checkEnd(world);
}

/** Who falls in the last round has fallen in time. */
function checkEnd(world: BattleWorld): void {
  const isGuide = world.winWay === WinWay.Guide;
  if (!isGuide && world.isWiped(BattleCamp.Attacker)) end(world, BattleResult.Lose);
  else if (world.isWiped(BattleCamp.Defender)) end(world, BattleResult.Win);
  else if (!isGuide && world.round > world.maxRound) end(world, BattleResult.Lose);
}

function end(world: BattleWorld, result: BattleResult): void {
  world.battleResult = result;
  world.isEnd = true;
}
