import { BaseComponent } from '../../../core/base/BaseComponent';
import { RegisterClass } from '../../../core/base/RegisterClass';
import { NodePoolMgr } from '../../../core/pool/NodePoolMgr';
import { NodePoolType } from '../../../core/pool/NodePoolType';
import { BattleCamp } from '../../../data/BattleEnum';
import type { Prefab } from '../../../engine/assets/Prefab';
import { field } from '../../../engine/fields';
import { instantiate } from '../../../engine/instantiate';
import type { PointLike, Vec3 } from '../../../engine/math';
import { Node } from '../../../engine/Node';
import { stopTweens, tween } from '../../../engine/tween';
import { AudioMgr } from '../../../ui/audio/AudioMgr';
import type { EffectLayer } from '../../../ui/clips/EffectLayer';
import type { BattleSceneInfo } from '../../BattleSceneInfo';
import type { BattleSideInfo } from '../../BattleSideInfo';
import type { BattleUnitInfo } from '../../BattleUnitInfo';
import { EntityKind, ViewUpdateFlag } from '../../BattleViewEnum';
import { UnitView } from '../unit/UnitView';
import type { BattleSceneComponent, FloatText } from './BattleSceneComponent';

const BlackBgOpacity = 178;
/** Seconds. */
const FADE_TIME = 0.3;
/** Of those who stand farther away. */
const FAR_SCALE = 0.9;

/** The picture of a battle: the views of its units, the ground, and all parts of the screen that want to hear of it. */
@RegisterClass('BattleLayerComponent')
export class BattleLayerComponent extends BaseComponent {
  /** What scrolls when units march in. */
  @field background?: Node;
  /** Darkens the ground behind those in focus. */
  @field blackBg?: Node;
  @field unitLayer?: Node;
  /** Above all units. */
  @field infoLayer?: Node;
  @field heroPrefab?: Prefab;
  @field torchPrefab?: Prefab;
  @field destinyPrefab?: Prefab;

  private readonly unitViews = new Map<number, UnitView>();
  /** Still falling, while their places are taken. */
  private dyingViews: UnitView[] = [];
  private readonly parts: BattleSceneComponent[] = [];
  private speed = 1;
  private _hideEffects = false;

  // ---------------------------------------------------------------- units

  viewOf(entityId: number): UnitView | undefined {
    return this.unitViews.get(entityId);
  }

  /** Nobody's picture is still on its way. */
  get isDressed(): boolean {
    return [...this.unitViews.values()].every(view => view.isDressed);
  }

  /** Everybody who lives has a view, and nobody else. */
  setUnits(units: readonly BattleUnitInfo[]): void {
    const present = units.filter(({ active, isDead }) => active && !isDead);
    const ids = new Set(present.map(({ entityId }) => entityId));
    for (const id of [...this.unitViews.keys()]) if (!ids.has(id)) this.dropView(id);
    for (const unit of present) this.showUnit(unit);
    for (const part of this.parts) part.onUnits(units);
  }

  updateUnit(unit: BattleUnitInfo): void {
    this.unitViews.get(unit.entityId)?.setData(unit);
  }

  setUnitOpacity(unit: BattleUnitInfo, opacity: number): void {
    const node = this.unitViews.get(unit.entityId)?.node;
    if (node) node.opacity = opacity;
  }

  reviveUnit(unit: BattleUnitInfo): void {
    this.showUnit(unit);
    this.unitViews.get(unit.entityId)?.revive();
  }

  clearLayerFlag(unit: BattleUnitInfo): void {
    unit.updateFlags &= ~ViewUpdateFlag.LAYER;
  }

  appear(entityId: number): void {
    this.unitViews.get(entityId)?.appearRun();
  }

  tigger(entityId: number, action: string, speed = 1, force = false, mix = 0): void {
    this.unitViews.get(entityId)?.tigger(action, speed, force, mix);
  }

  playHit(entityId: number, action: string, speed = 1, force = false, mix = 0): void {
    this.unitViews.get(entityId)?.playHit(action, speed, force, mix);
  }

  unitDead(unit: BattleUnitInfo, effects?: EffectLayer): void {
    this.unitViews.get(unit.entityId)?.die(effects);
    for (const part of this.parts) part.onDead(unit.entityId);
  }

  /** The next enemies come. Whoever is still falling may do so to the end. */
  clearSecondCamp(): void {
    this.flushDying(false);
    for (const [id, view] of [...this.unitViews]) if (view.getData()?.camp === BattleCamp.Defender) this.dropView(id);
  }

  flushDying(all = true): void {
    const staying = all ? [] : this.dyingViews.filter(view => !view.deathDone);
    for (const view of this.dyingViews) if (!staying.includes(view)) release(view);
    this.dyingViews = staying;
  }

  private showUnit(unit: BattleUnitInfo): void {
    if (!this.unitViews.has(unit.entityId)) this.unitViews.set(unit.entityId, this.makeView(unit));
    unit.updateFlags = ViewUpdateFlag.ALL;
    this.updateUnit(unit);
  }

  private makeView(unit: BattleUnitInfo): UnitView {
    const node = this.makeNode(unit);
    const view = node.getComponent(UnitView) ?? node.addComponent(UnitView);
    view.silent = this._hideEffects;
    view.setSpeed(this.speed);
    this.unitLayer?.addChild(node);
    if (this.infoLayer) view.attachInfo(this.infoLayer);
    return view;
  }

  private makeNode({ entityKind, initPos }: BattleUnitInfo): Node {
    if (entityKind !== EntityKind.HERO) {
      const prefab = entityKind === EntityKind.TORCH ? this.torchPrefab : this.destinyPrefab;
      return prefab ? instantiate(prefab) : new Node('unit');
    }
    const node =
      NodePoolMgr.Ins.get(NodePoolType.BattleHero) ??
      (this.heroPrefab ? instantiate(this.heroPrefab) : new Node('unit'));
    node.setScale(initPos.y > 0 ? FAR_SCALE : 1);
    return node;
  }

  private dropView(entityId: number): void {
    const view = this.unitViews.get(entityId)!;
    this.unitViews.delete(entityId);
    if (view.getData()?.isDead && !view.deathDone) this.dyingViews.push(view);
    else release(view);
  }

  // ---------------------------------------------------------------- scenery, sounds and words

  get bgPos(): Vec3 | undefined {
    return this.background?.position;
  }

  /** While it scrolls, more of it comes from the right. */
  setBgPos(place: PointLike): void {
    if (!this.background) return;
    this.background.position = place;
    const next = this.background.getChild('next');
    if (next) next.active = Math.abs(place.x) > 0.00001;
  }

  /** Dims what lies behind the units. */
  focusBg(dim: boolean, instant = false): void {
    const { blackBg } = this;
    if (!blackBg) return;
    const opacity = dim ? BlackBgOpacity : 0;
    stopTweens(blackBg);
    if (instant) blackBg.opacity = opacity;
    else tween(blackBg).to(FADE_TIME, { opacity }, { easing: 'circOut' }).start();
  }

  playSound(name: string): void {
    if (!this._hideEffects) AudioMgr.Ins.playSound(name);
  }

  addBuffText(text: string, style: number, pos: PointLike): void {
    if (!this._hideEffects) for (const part of this.parts) part.addMsg(text, style, pos);
  }

  notify(text: FloatText): void {
    if (!this._hideEffects) for (const part of this.parts) part.onFloatText(text);
  }

  /** Nobody watches: no sounds, no words, no numbers. */
  get hideEffects(): boolean {
    return this._hideEffects;
  }

  set hideEffects(hide: boolean) {
    this._hideEffects = hide;
    for (const view of this.unitViews.values()) view.silent = hide;
    for (const part of this.parts) part.setSilent(hide);
  }

  // ---------------------------------------------------------------- parts

  /** They are told everything in the order in which they came. */
  registerPart(part: BattleSceneComponent): void {
    if (!this.parts.includes(part)) this.parts.push(part);
    part.setSpeed(this.speed);
    part.setSilent(this._hideEffects);
  }

  unregisterPart(part: BattleSceneComponent): void {
    const index = this.parts.indexOf(part);
    if (index >= 0) this.parts.splice(index, 1);
  }

  setSceneInfo(info: BattleSceneInfo): void {
    for (const part of this.parts) part.onSceneInfo(info);
  }

  setSides(sides: readonly BattleSideInfo[]): void {
    for (const part of this.parts) part.onSideInfo(sides);
  }

  setCombo(casterId: number, skillId: number): void {
    for (const part of this.parts) part.setCombo(casterId, skillId);
  }

  battleEnd(): void {
    for (const part of this.parts) part.onBattleEnd();
  }

  // ---------------------------------------------------------------- the show

  play(): void {
    for (const each of this.everything) each.play();
  }

  pause(): void {
    for (const each of this.everything) each.pause();
  }

  setSpeed(speed: number): void {
    this.speed = speed;
    for (const each of this.everything) each.setSpeed(speed);
  }

  /** The same battle begins anew. */
  reset(): void {
    for (const [id, view] of [...this.unitViews]) if (view.getData()?.isDead) this.dropView(id);
    for (const each of this.everything) each.reset();
  }

  clear(): void {
    for (const view of this.unitViews.values()) release(view);
    this.unitViews.clear();
    this.flushDying();
    for (const part of this.parts) part.clear();
  }

  private get everything() {
    return [...this.unitViews.values(), ...this.parts];
  }
}

function release(view: UnitView): void {
  const { node } = view;
  if (view.getData()?.entityKind === EntityKind.HERO) NodePoolMgr.Ins.put(NodePoolType.BattleHero, node);
  else node.destroy();
}
