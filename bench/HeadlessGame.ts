import '../src/core/globals';
import { BattleSceneMgr } from '../src/battle/view/BattleSceneMgr';
import { tableByName } from '../src/core/tables/defineTable';
import { TickMgr } from '../src/core/time/TickMgr';
import { Component } from '../src/engine/Component';
import { engine } from '../src/engine/Engine';
import { clock, files } from '../src/engine/headless/drivers';
import { resetEngine } from '../src/engine/headless/resetEngine';
import { Node } from '../src/engine/Node';
import { UIMgr } from '../src/ui/view/UIMgr';
import '../src/features';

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

/** Milliseconds of processor time for the next frame. */
export function frameTime(): number {
  const start = process.cpuUsage();
  clock.advance(1 / 60);
  const { user, system } = process.cpuUsage(start);
  return (user + system) / 1000;
}
