import { BaseComponent } from '../../core/base/BaseComponent';
import { RegisterClass } from '../../core/base/RegisterClass';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { Color } from '../../engine/Color';
import { field } from '../../engine/fields';
import type { PointLike } from '../../engine/math';
import type { Node } from '../../engine/Node';
import { UIMgr } from '../../ui/view/UIMgr';
import type { SpinePlayer } from '../../ui/widgets/SpinePlayer';
import { Copies } from '../score/Copies';
import { TrapDefenseEventType } from './TrapDefenseEventType';
import { TrapDefenseModel } from './TrapDefenseModel';
import { TrapDefenseMonster } from './TrapDefenseMonster';
import { TrapDefenseTrap } from './TrapDefenseTrap';
import type { TrapWaves } from './TrapWaves';
import { heroList, levelTable, nearestInReach, slotPoints } from './trapBoard';
import { showFigure } from './trapFigure';

const FREE = Color.fromHex('#20c157');
const TAKEN = Color.fromHex('#ff0038');
/** A hero stands a little above the middle of its slot, the pedestal below. */
const HERO_RISE = 13;
const PEDESTAL_DROP = 55;
/** How near to a box a monster picks it up, and how far below its bearer a box lands. */
const GRASP = 80;
const BOX_DROP = 40;

/** The board: heroes stand in its slots and find somebody to strike, and boxes lie about. Slots are counted from 1. */
@RegisterClass('TrapDefenseGame')
export class TrapDefenseGame extends BaseComponent {
  @field slotBases!: Node[];
  @field slotsNode!: Node;
  // Each stands in its layer.
  @field monsterPrefab!: Node;
  @field trapPrefab!: Node;
  @field boxItem!: Node;
  @field previewSpine!: SpinePlayer;
  @field waves!: TrapWaves;
  private running = false;
  private monsters!: Copies;
  private traps!: Copies;
  private boxes!: Copies;
  private readonly occupied = new Set<number>();

  override onLoad(): void {
    super.onLoad();
    this.monsters = TrapDefenseModel.Ins.monsters = new Copies(this.monsterPrefab);
    this.traps = new Copies(this.trapPrefab);
    this.boxes = new Copies(this.boxItem);
    this.layoutSlots();
  }

  override onEnable(): void {
    super.onEnable();
    const model = TrapDefenseModel.Ins;
    this.listen(model, TrapDefenseEventType.Pause, this.onStop);
    this.listen(model, TrapDefenseEventType.Resume, this.onResume);
    this.listen(model, TrapDefenseEventType.MonsterEscaped, this.onEscaped);
    this.listen(model, TrapDefenseEventType.BoxDropped, this.onBoxDropped);
    for (const [i, marker] of this.slotsNode.children.entries()) {
      this.listen(marker, 'touch-end', () => this.addTrap(i + 1));
    }
  }

  override onDisable(): void {
    super.onDisable();
    this.clearBoard();
  }

  private layoutSlots(): void {
    for (const [i, { x, y }] of slotPoints.entries()) {
      this.slotsNode.children[i]!.setPosition(x, y);
      this.slotBases[i]!.setPosition(x, y - PEDESTAL_DROP);
    }
  }

  // ---------------------------------------------------------------- the level

  /** Empty, at its beginning. */
  resetLevel(): void {
    const model = TrapDefenseModel.Ins;
    const { waveSizes, baseCost } = levelTable[model.curLevel - 1]!;
    this.clearBoard();
    this.waves.reset();
    model.KillNum = 0;
    model.costNum = baseCost;
    model.killTarget = waveSizes.reduce((sum, size) => sum + size);
  }

  startGame(): void {
    this.running = true;
    this.waves.goOn();
  }

  clearBoard(): void {
    for (const copies of [this.monsters, this.traps, this.boxes]) copies.hideAll();
    this.occupied.clear();
    this.waves.stop();
    this.hideSlots();
    this.running = false;
  }

  private onStop(): void {
    this.running = false;
    this.waves.stop();
    for (const monster of this.brains) monster.pause();
    for (const trap of this.heroes) trap.pause();
  }

  private onResume(): void {
    this.startGame();
    for (const monster of this.brains) monster.resume();
    for (const trap of this.heroes) trap.resume();
  }

  private onEscaped(): void {
    UIMgr.Ins.open('TrapDefenseResultView', ViewLayerType.ExtGame, false);
    this.clearBoard();
  }

  private get brains(): TrapDefenseMonster[] {
    return this.monsters.shown.map(node => node.getComponent(TrapDefenseMonster)!);
  }

  private get heroes(): TrapDefenseTrap[] {
    return this.traps.shown.map(node => node.getComponent(TrapDefenseTrap)!);
  }

  // ---------------------------------------------------------------- heroes

  /** Places the hero, by default the selected one, if the energy allows it and nobody stands there. */
  addTrap(slot: number, heroIndex = TrapDefenseModel.Ins.selectedHero): void {
    const model = TrapDefenseModel.Ins;
    const hero = heroList[heroIndex]!;
    if (hero.costNum > model.costNum) model.popTips('能量不足', 2);
    else if (!this.occupied.has(slot)) {
      const trap = this.traps.show(placeIn(slot)).getComponent(TrapDefenseTrap)!;
      trap.data = hero;
      trap.setFun(this.findTarget);
      this.occupied.add(slot);
      model.costNum -= hero.costNum;
    }
    this.hideSlots();
    model.emit(TrapDefenseEventType.PlaceDone);
  }

  private readonly findTarget = (trap: TrapDefenseTrap): void => {
    const target = nearestInReach(trap.node, trap.data.range, this.monsters.shown);
    if (target) trap.attack(target);
  };

  showFreeSlots(): void {
    this.slotsNode.active = true;
    for (const [i, marker] of this.slotsNode.children.entries()) {
      marker.opacity = this.occupied.has(i + 1) ? 0 : 255;
      marker.color = FREE;
    }
  }

  hideSlots(): void {
    this.slotsNode.active = false;
    this.previewSpine.node.active = false;
  }

  /** A hero is dragged over the board. */
  previewAt(point: PointLike, model: string): void {
    const { previewSpine } = this;
    const slot = this.slotAt(point);
    const isFree = slot > 0 && !this.occupied.has(slot);
    this.showFreeSlots();
    previewSpine.node.active = isFree;
    if (isFree) {
      showFigure(previewSpine, model);
      previewSpine.node.position = placeIn(slot);
    } else if (slot) {
      const marker = this.slotsNode.children[slot - 1]!;
      marker.opacity = 255;
      marker.color = TAKEN;
    }
  }

  dropAt(point: PointLike): void {
    const slot = this.slotAt(point);
    if (slot && !this.occupied.has(slot)) this.addTrap(slot);
  }

  /** 0 for none. */
  private slotAt(point: PointLike): number {
    return this.slotsNode.children.findIndex(marker => marker.worldRect().contains(point)) + 1;
  }

  // ---------------------------------------------------------------- boxes

  private onBoxDropped(_: TrapDefenseModel, [{ x, y }]: [PointLike]): void {
    this.boxes.show({ x, y: y - BOX_DROP });
  }

  override update(): void {
    if (this.running && this.boxes.shown.length) this.pickUpBox();
  }

  /** One in each frame. */
  private pickUpBox(): void {
    for (const monster of this.brains.reverse()) {
      if (!monster.wantsBox) continue;
      const { x, y } = monster.node;
      const box = this.boxes.shown.findLast(box => Math.hypot(box.x - x, box.y - y) <= GRASP);
      if (!box) continue;
      this.boxes.hide(box);
      monster.pickUpBox();
      return;
    }
  }
}

/** Where its hero stands. */
function placeIn(slot: number): PointLike {
  const { x, y } = slotPoints[slot - 1]!;
  return { x, y: y + HERO_RISE };
}
