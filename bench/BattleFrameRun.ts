import '../src/core/globals';
import { BattleModule } from '../src/battle/view/BattleModule';
import { BattleSceneMgr } from '../src/battle/view/BattleSceneMgr';
import { sampleBattle } from '../src/battle/view/sampleBattle';
import { ViewLayerType } from '../src/core/enums/ViewLayerType';
import { tableByName } from '../src/core/tables/defineTable';
import { TickMgr } from '../src/core/time/TickMgr';
import { BattleType } from '../src/data/BattleType';
import { Component } from '../src/engine/Component';
import { engine } from '../src/engine/Engine';
import { clock, files } from '../src/engine/headless/drivers';
import { resetEngine } from '../src/engine/headless/resetEngine';
import { Node } from '../src/engine/Node';
import { UIMgr } from '../src/ui/view/UIMgr';
import '../src/features';

const UNITS = 12;
/** Frames. A battle takes about a minute. */
const LIMIT = 200 * 60;
const battleType = BattleType.Duel;

/** Game time runs with the frames. */
class Ticking extends Component {
  override update(dt: number): void {
    TickMgr.Ins.tick(dt);
  }

  override lateUpdate(dt: number): void {
    TickMgr.Ins.lateTick(dt);
  }
}

/** Skeletons, timelines and fonts are real ones; of pictures and sounds nobody needs more than the size. */
export function startGame(
  tables: Readonly<Record<string, string>>,
  fileAt: (path: string) => Uint8Array | undefined,
): void {
  resetEngine();
  for (const [name, text] of Object.entries(tables)) tableByName(name)?.parse(text);
  files.standIns = true;
  const bytes = files.bytes.bind(files);
  files.bytes = (url, done) => {
    const file = fileAt(url.replace(/^\/assets\//, ''));
    if (!file) throw new Error(`${url} is missing`);
    files.add({ [url]: file });
    bytes(url, done);
  };
  const root = new Node('game');
  root.setSize(720, 1280);
  root.addComponent(Ticking);
  const battles = new Node('battles');
  engine.root.addChild(root);
  engine.root.addChild(battles);
  UIMgr.Ins.init(root, '', 720, 1280, 60);
  BattleSceneMgr.Ins.init(battles);
}

/** Two teams of five, each with its companion. */
function battleOfTwelve(uuid: string) {
  const battle = sampleBattle({ uuid, battleType });
  for (const team of battle.teams!) team.destiny = { ...team.units![0]!, entityId: team.camp * 1000 + 6, skills: [] };
  return battle;
}

/** Plays a battle to its end. Gives the milliseconds of processor time that each frame with units took, ascending. */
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
    const start = process.cpuUsage();
    clock.advance(1 / 60);
    const { user, system } = process.cpuUsage(start);
    const shown = BattleModule.Ins.getScene(battleType)?.ctrl['player']?.stage?.units.size;
    if (shown === UNITS) times.push((user + system) / 1000);
  }
  if (!hasEnded || !times.length) throw new Error(`No battle of ${UNITS} was played to its end`);
  clock.advance(1);
  return times.sort((a, b) => a - b);
}
