import { BattleModule } from '../src/battle/view/BattleModule';
import { sampleBattle } from '../src/battle/view/sampleBattle';
import { ViewLayerType } from '../src/core/enums/ViewLayerType';
import { BattleType } from '../src/data/BattleType';
import { clock } from '../src/engine/headless/drivers';
import { UIMgr } from '../src/ui/view/UIMgr';
import { frameTime } from './HeadlessGame';

export { startGame } from './HeadlessGame';

const UNITS = 12;
/** Frames. A battle takes about a minute. */
const LIMIT = 200 * 60;
const battleType = BattleType.Duel;

/** Two teams of five, each with its companion. */
function battleOfTwelve(uuid: string) {
  const battle = sampleBattle({ uuid, battleType });
  for (const team of battle.teams!) team.destiny = { ...team.units![0]!, entityId: team.camp * 1000 + 6, skills: [] };
  return battle;
}

/** Plays a battle to its end. Gives the milliseconds of processor time that each frame with units took. */
export function frameTimes(uuid: string): number[] {
  let hasEnded = false;
  const onEnd = () => {
    hasEnded = true;
    return false;
  };
  BattleModule.Ins.setBattleConfig(battleType, { isModal: true, onEnd });
  BattleModule.Ins.addBattle(battleOfTwelve(uuid));
  UIMgr.Ins.open('BattleView', ViewLayerType.Window, { battleType });
  const times: number[] = [];
  for (let frame = 0; frame < LIMIT && !hasEnded; frame++) {
    const time = frameTime();
    const shown = BattleModule.Ins.getScene(battleType)?.ctrl['player']?.stage?.units.size;
    if (shown === UNITS) times.push(time);
  }
  if (!hasEnded || !times.length) throw new Error(`No battle of ${UNITS} was played to its end`);
  clock.advance(1);
  return times;
}
