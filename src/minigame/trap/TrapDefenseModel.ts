import { RegisterClass } from '../../core/base/RegisterClass';
import { single } from '../../core/base/single';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { EventDispatcher } from '../../core/events/EventDispatcher';
import { TimerMgr } from '../../core/time/TimerMgr';
import { instantiate } from '../../engine/instantiate';
import type { PointLike } from '../../engine/math';
import type { Node } from '../../engine/Node';
import { NodePool } from '../../engine/NodePool';
import { stopTweens, tween } from '../../engine/tween';
import { UIMgr } from '../../ui/view/UIMgr';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { TrapDefenseEventType } from './TrapDefenseEventType';
import { levelTable } from './trapBoard';
import { saveLevel } from './trapProgress';

/** Energy for a monster that was killed. */
const BOUNTY = 5;

/** What all parts of the trap defence share: energy, kills, and the nodes that come and go. The screen hands it its own. */
@RegisterClass('TrapDefenseModel')
export class TrapDefenseModel extends EventDispatcher {
  static get Ins() {
    return single(TrapDefenseModel);
  }

  curLevel = 1;
  /** In `heroList`; -1 for none. */
  selectedHero = -1;
  isStop = false;
  KillNum = 0;
  killTarget = 0;

  costLb?: GameLabel;
  /** It stands in the panel that is shown with it. */
  tipsLabel?: GameLabel;
  trapPrefab?: Node;
  monsterPrefab?: Node;
  boxItem?: Node;
  /** Copied for each number, beside itself. */
  floatTemplate?: GameLabel;

  private _costNum = 150;
  private tipTimer = 0;
  private readonly boxes = new NodePool();
  private readonly traps = new NodePool();
  private readonly monsters = new NodePool();
  private readonly floats = new NodePool();

  /** Energy. */
  get costNum(): number {
    return this._costNum;
  }

  set costNum(energy: number) {
    this._costNum = energy;
    if (this.costLb) this.costLb.string = String(energy);
  }

  onMonsterKilled(): void {
    this.KillNum++;
    this.costNum += BOUNTY;
    if (this.KillNum < this.killTarget) return;
    saveLevel(Math.min(this.curLevel + 1, levelTable.length));
    if (UIMgr.Ins.isOpen('TrapDefenseResultView')) return;
    this.emit(TrapDefenseEventType.LevelWon);
    UIMgr.Ins.open('TrapDefenseResultView', ViewLayerType.ExtGame, true);
  }

  // ---------------------------------------------------------------- hints

  popTips(text: string, seconds: number): void {
    const { tipsLabel } = this;
    if (!tipsLabel) return;
    const panel = tipsLabel.node.parent!;
    tipsLabel.string = text;
    panel.active = true;
    this.stopCountdown();
    this.tipTimer = TimerMgr.Ins.once(seconds, () => {
      panel.active = false;
    });
  }

  /** A hint that is shown stays. */
  stopCountdown(): void {
    TimerMgr.Ins.remove(this.tipTimer);
  }

  // ---------------------------------------------------------------- nodes

  takeBox = () => take(this.boxes, this.boxItem!);
  takeTrap = () => take(this.traps, this.trapPrefab!);
  takeMonster = () => take(this.monsters, this.monsterPrefab!);
  private takeFloat = () => take(this.floats, this.floatTemplate!.node);

  putBox = (node: Node) => put(this.boxes, node);
  putTrap = (node: Node) => put(this.traps, node);
  putMonster = (node: Node) => put(this.monsters, node);
  private putFloat = (node: Node) => {
    stopTweens(node);
    put(this.floats, node);
  };

  /** Rises from a place in the world, and is gone. */
  showDamage(value: number, place: PointLike): void {
    const layer = this.floatTemplate!.node.parent!;
    const node = this.takeFloat();
    const { x, y } = layer.toLocal(place);
    node.parent = layer;
    node.setPosition(x + 14, y + 23);
    node.getComponent(GameLabel)!.string = String(value);
    tween(node).by(0.15, { y: 30 }).call(this.putFloat).start();
  }

  resetFloats(): void {
    this.stopCountdown();
    const template = this.floatTemplate!.node;
    for (const node of [...template.parent!.children]) if (node !== template) this.putFloat(node);
  }

  /** The screen is destroyed. */
  releaseAll(): void {
    this.resetFloats();
    for (const pool of [this.boxes, this.traps, this.monsters, this.floats]) pool.clear();
    this.costLb = this.tipsLabel = this.floatTemplate = undefined;
    this.trapPrefab = this.monsterPrefab = this.boxItem = undefined;
    this.KillNum = 0;
  }
}

function take(pool: NodePool, template: Node): Node {
  const node = pool.get() ?? instantiate(template);
  node.active = true;
  return node;
}

function put(pool: NodePool, node: Node): void {
  node.active = false;
  pool.put(node);
}
