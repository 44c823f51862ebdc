/*
 * Turns what clips ask for into changes of the battle on show. A call usually finds the unit in
 * `units`, writes its new state, marks in `updateFlags` what has to be drawn and hands it to the
 * layer. `onLoad` finds the layers and `setData` fills the stage, so both come before any clip.
 * `reset` keeps units and sides for another run, `clear` drops them. Events on the stage's node
 * tell others when it is ready, starts and ends.
 */
import { RegisterClass } from '../../../core/base/RegisterClass';
import { List } from '../../../core/collections/List';
import type { EffectDepthType } from '../../../core/enums/EffectDepthType';
import { FormulaEvaluator } from '../../../core/formula/FormulaEvaluator';
import { PosPool } from '../../../core/pool/PosPool';
import type { BattleCamp } from '../../../data/BattleEnum';
import { field } from '../../../engine/fields';
import type { PointLike, Vec3 } from '../../../engine/math';
import type { Node } from '../../../engine/Node';
import type { ActionNode } from '../../../ui/clips/ActionNode';
import { GameLogicComponent } from '../../../ui/clips/GameLogicComponent';
import { Side } from '../../../ui/clips/Side';
import type { BattleRes } from '../../BattleRes';
import { BattleSceneInfo } from '../../BattleSceneInfo';
import type { BattleSideInfo } from '../../BattleSideInfo';
import type { BattleUnitInfo } from '../../BattleUnitInfo';
import { AiMode, EntityKind, ViewUpdateFlag } from '../../BattleViewEnum';
import { readyCasterKey } from '../../clips/BlackboardSetClip';
import { getPos } from '../../slotPositions';
import { slotOf } from '../../unitId';
import { BattleModule } from '../BattleModule';
import { BattleSceneEvent } from '../BattleSceneEvent';
import { ActionPlayerComponent } from '../scene/ActionPlayerComponent';
import { BattleLayerComponent } from '../scene/BattleLayerComponent';
import { applyResult } from './applyResult';
import { BattleFxLayerComponent } from './BattleFxLayerComponent';
import { registerStageFunctions } from './ClipPosUtil';
import type { ShakeComponent } from './ShakeComponent';

/** Computes the battle that is shown, and waits for what the players have seen of it. */
export interface ResultListener {
  /** A result is shown; a `pending` one happens only now. */
  pushResult(result: BattleRes): void;
  /** A result that has happened already is shown. */
  syncDeath(result: BattleRes): void;
  /** The whole skill has been shown, up to the result of that id. */
  addSkillCast(casterId: number, skillId: number, lastId?: number): void;
  /** What the timeline says of an effect, see `EffectExtra`. */
  setWorldFlag(effectId: number, extra: unknown): void;
}

/**
 * Where a battle's clips play. It knows the state of every unit as it has been shown so far, and hands each change to
 * the unit's view. Unknown units are ignored.
 */
@RegisterClass('BattleStage')
export class BattleStage extends GameLogicComponent {
  /** Has the `BattleLayerComponent` and the effects. */
  @field hudNode?: Node;
  /** Shakes the picture. */
  @field camera?: ShakeComponent;

  /**
   * The same object for all battles; `setData` resets and refills it.
   */
  readonly sceneInfo = new BattleSceneInfo();
  /**
   * Holds the very objects that `setData` was given, so whoever shares them sees each change made
   * here.
   */
  readonly units = new Map<number, BattleUnitInfo>();
  sides: readonly BattleSideInfo[] = [];
  /**
   * Dropped by `reset` and `clear`, so it has to be set again for each run.
   */
  resultListener?: ResultListener;
  /**
   * Found in `onLoad`. Without it the units' state still changes, but nothing is drawn.
   */
  layer?: BattleLayerComponent;
  private readonly evaluator = new FormulaEvaluator();
  private speed = 1;

  override onLoad(): void {
    super.onLoad();
    this.layer = this.hudNode?.getComponent(BattleLayerComponent);
    this.fxLayer = this.hudNode?.getComponent(BattleFxLayerComponent);
    registerStageFunctions(this.evaluator);
  }

  // ---------------------------------------------------------------- scene

  setData(scene: BattleSceneInfo, sides: readonly BattleSideInfo[], units: readonly BattleUnitInfo[]): void {
    // Emptied before it is filled, so that nothing of the battle before remains.
    this.sceneInfo.reset();
    this.sceneInfo.set(scene);
    this.sides = sides;
    this.units.clear();
    for (const unit of units) this.units.set(unit.entityId, unit);
    this.setBgOffset({ x: 0, y: 0 });
    this.refreshSceneInfo();
    this.refreshSides();
    this.refreshUnits();
    // An empty list singles nobody out, which lifts any darkening left from the last battle.
    this.focusUnits(new List());
    // Comes last, so that listeners find units, sides and ground already in place.
    this.node.emit(BattleSceneEvent.Ready);
  }

  override get uuid(): string {
    return this.sceneInfo.uuid;
  }

  getRound(): number {
    return this.sceneInfo.round;
  }

  override setRound(round: number): void {
    this.sceneInfo.round = round;
    this.setVar(readyCasterKey, undefined); // each waits for the one before, in every round anew
    this.refreshSceneInfo();
    // Needs the new round, so it comes after `round` is written.
    this.refreshMagical();
  }

  refreshSceneInfo(): void {
    this.layer?.setSceneInfo(this.sceneInfo);
  }

  refreshUnits(): void {
    this.layer?.setUnits([...this.units.values()]);
  }

  /** Life and anger of each side are those of its heroes together. */
  refreshSides(): void {
    for (const side of this.sides) {
      // The sums start at zero in each call, so calling it again does not double them.
      Object.assign(side, { sumHp: 0, maxHp: 0, anger: 0, angerMax: 0 });
      for (const { camp, entityKind, life, lifeMax, anger, angerMax } of this.units.values()) {
        if (camp !== side.camp || entityKind !== EntityKind.HERO) continue;
        // A life below zero counts as 0: heroes with 300 of 500 and -20 of 400 give 300 of 900.
        side.sumHp += Math.max(0, life);
        side.maxHp += lifeMax;
        side.anger += anger;
        side.angerMax += angerMax;
      }
    }
    this.layer?.setSides(this.sides);
  }

  // ---------------------------------------------------------------- questions

  getUnit(entityId: number): BattleUnitInfo | undefined {
    return this.units.get(entityId);
  }

  /**
   * An unknown unit has life 0, the same as a dead one; `getUnit` tells them apart.
   */
  override lifeOf(entityId: number): number {
    return this.units.get(entityId)?.life ?? 0;
  }

  override sideOf(entityId: number): Side {
    return this.units.get(entityId)?.side ?? Side.None;
  }

  sideOfCamp(camp: BattleCamp): Side {
    return this.sides.find(side => side.camp === camp)?.posType ?? Side.None;
  }

  override scaleOf(entityId: number): number {
    return this.units.get(entityId)?.scale ?? 0.5;
  }

  override modelTypeOf(entityId: number): number {
    return this.units.get(entityId)?.modelType ?? 0;
  }

  /**
   * A unit that is not on the stage is taken to stand at the place of its slot, so a clip gets a
   * position in either case.
   */
  override posOf(entityId: number, out?: Vec3): Vec3 {
    const unit = this.units.get(entityId);
    return unit ? PosPool.Ins.impl(unit.pos, out) : this.slotPos(entityId, out);
  }

  override initPosOf(entityId: number, out?: Vec3): Vec3 {
    const unit = this.units.get(entityId);
    return unit ? PosPool.Ins.impl(unit.initPos, out) : this.slotPos(entityId, out);
  }

  private slotPos(entityId: number, out?: Vec3): Vec3 {
    // For an unknown unit `sideOf` gives `Side.None`, and that is what goes in here.
    return getPos(entityId, this.sceneInfo.fieldMode, this.sideOf(entityId), out);
  }

  override evaluate(formula: string, variables: Readonly<Record<string, unknown>>): unknown {
    for (const [name, value] of Object.entries(variables)) this.evaluator.setVar(name, value);
    const result = this.evaluator.run(formula);
    // The variables hold for this one formula. If they stayed, a later formula could read values
    // that it was not given.
    for (const name of Object.keys(variables)) this.evaluator.removeVar(name);
    return result;
  }

  // ---------------------------------------------------------------- units

  /** Draws what the flags name. */
  private change(entityId: number, flags: ViewUpdateFlag | 0, write: (unit: BattleUnitInfo) => void): void {
    const unit = this.units.get(entityId);
    if (!unit) return;
    // The state is written before the layer is told, since the layer gets the unit itself and not
    // the new value.
    write(unit);
    // Flags are added, not replaced, so that marks set earlier are not lost.
    unit.updateFlags |= flags;
    this.layer?.updateUnit(unit);
  }

  override setPos(entityId: number, place: PointLike | undefined): void {
    // Without a place the unit stays where it is. The coordinates are written into the unit's own
    // vector, which does not become the caller's object.
    if (place) this.change(entityId, ViewUpdateFlag.POS, unit => unit.pos.set(place.x, place.y));
  }

  override setFacing(entityId: number, facing: EffectDepthType): void {
    // Facing has no flag of its own here and is drawn together with the position.
    this.change(entityId, ViewUpdateFlag.POS, unit => {
      unit.facing = facing;
    });
  }

  setEnable(entityId: number, enable: boolean): void {
    this.change(entityId, ViewUpdateFlag.VISIBLE, unit => {
      unit.enable = enable;
    });
  }

  override setVisible(entityId: number, visible: boolean): void {
    this.change(entityId, ViewUpdateFlag.VISIBLE, unit => {
      unit.visible = visible;
    });
  }

  override setLife(entityId: number, life: number): void {
    // The same life again draws nothing. For an unknown unit this compares with 0, and `change`
    // ignores the rest.
    if (this.lifeOf(entityId) === life) return;
    this.change(entityId, ViewUpdateFlag.UI_INFO, unit => {
      const wasDead = unit.isDead;
      unit.life = life;
      unit.isDead = life <= 0;
      // Death is shown on the step from living to dead only: 120 to 0 calls it, 0 to -5 does not.
      // `isDead` is already set when the layer is told.
      if (unit.isDead && !wasDead) this.layer?.unitDead(unit, this.fxLayer);
    });
  }

  setAnger(entityId: number, anger: number): void {
    if (this.units.get(entityId)?.anger === anger) return;
    this.change(entityId, ViewUpdateFlag.UI_INFO, unit => {
      unit.anger = anger;
    });
  }

  /**
   * Opacity is not kept in the unit; it goes straight to the layer.
   */
  override setOpacity(entityId: number, opacity: number): void {
    const unit = this.units.get(entityId);
    if (unit) this.layer?.setUnitOpacity(unit, opacity);
  }

  /** Somebody who was not there yet. */
  override activateUnit(entityId: number): void {
    const unit = this.units.get(entityId);
    if (!unit) return;
    unit.active = true;
    // The layer gets the whole list again, now with this unit active.
    this.refreshUnits();
  }

  /** As at the beginning; its life comes with the next result. */
  override reviveUnit(entityId: number): void {
    const unit = this.units.get(entityId);
    if (!unit) return;
    Object.assign(unit, { active: true, visible: true, enable: true, isDead: false });
    // Life 0 together with `isDead: false` is a state in between. The next `setLife`, say with
    // 500, differs from 0 and is therefore drawn.
    Object.assign(unit, { anger: 0, shield: 0, life: 0, buffs: [], updateFlags: ViewUpdateFlag.ALL });
    this.layer?.reviveUnit(unit);
  }

  /** Four of them take turns, one in each round. */
  refreshMagical(): void {
    // Rounds 1 to 4 give turns 1 to 4, and round 5 gives 1 again. Round 0 gives 0, which is none
    // of the four turns.
    const turn = ((this.getRound() - 1) % 4) + 1;
    for (const unit of this.units.values()) {
      if (unit.entityKind !== EntityKind.MAGICAL) continue;
      unit.enable = slotOf(unit.entityId) === turn;
      this.layer?.updateUnit(unit);
    }
  }

  /** Everybody else, and the ground, goes dark. With nobody, nothing is. */
  override focusUnits(entityIds: List<number>): void {
    this.layer?.focusBg(entityIds.length > 0);
    for (const unit of this.units.values()) {
      // With an empty list the first half is true for everybody. Otherwise just the listed units
      // keep their focus.
      unit.focus = !entityIds.length || entityIds.contains(unit.entityId);
      unit.updateFlags |= ViewUpdateFlag.VISIBLE | ViewUpdateFlag.COLOR;
      this.layer?.updateUnit(unit);
    }
  }

  // ---------------------------------------------------------------- actions, sounds, scenery

  override appear(entityId: number): void {
    this.layer?.appear(entityId);
  }

  override moveAction(entityId: number, speed: number): void {
    // A speed this close to zero counts as standing. The sign does not matter, so moving backwards
    // is 'run' as well, and the action itself plays at speed 1 in either case.
    this.layer?.tigger(entityId, Math.abs(speed) < 0.00001 ? 'idle' : 'run', 1, true, 0);
  }

  override loopAction(entityId: number, action: string, speed: number, force: boolean, mix: number): void {
    this.layer?.tigger(entityId, action, speed, force, mix);
  }

  playHit(entityId: number): void {
    this.layer?.playHit(entityId, 'hit', 1, true, 0);
  }

  override playSound(name: string): void {
    this.layer?.playSound(name);
  }

  override shake(time: number, range: number, count: number, decay: number): void {
    this.camera?.shake(time, range, count, decay);
  }

  override bgOffset(): Vec3 | undefined {
    return this.layer?.bgPos;
  }

  override setBgOffset(place: PointLike): void {
    this.layer?.setBgPos(place);
  }

  // ---------------------------------------------------------------- skills

  override applyResult(result: BattleRes): void {
    // Inside the method the bare name means the imported function, not this method, so it does not
    // call itself. The function gets the stage and makes its changes through it.
    applyResult(this, result);
  }

  /**
   * Without a listener, as after `reset`, the message goes nowhere.
   */
  override notifyListener(casterId: number, skillId: number, lastId?: number): void {
    this.resultListener?.addSkillCast(casterId, skillId, lastId);
  }

  override showSkill(casterId: number, skillId: number): void {
    this.layer?.setCombo(casterId, skillId);
  }

  override hideSkill(): void {
    // Caster 0 and skill 0 stand for no skill.
    this.layer?.setCombo(0, 0);
  }

  // ---------------------------------------------------------------- the show

  override playApart(clip: ActionNode): void {
    // The player sits on the same node as the stage and takes the clip as a background one.
    this.node.getComponent(ActionPlayerComponent)?.addBackground(clip);
  }

  override emitStart(): void {
    this.node.emit(BattleSceneEvent.Start);
  }

  override end(): void {
    // The layer is finished before `End` goes out, so listeners find the battle already closed.
    this.layer?.clearSecondCamp();
    this.layer?.battleEnd();
    this.node.emit(BattleSceneEvent.End);
  }

  /** Nobody watches: no effects, no sounds, no numbers. */
  mute(): void {
    this.setHidden(true);
  }

  unmute(): void {
    this.setHidden(false);
  }

  private setHidden(hidden: boolean): void {
    if (this.layer) this.layer.hideEffects = hidden;
    // Stops new effects only; those already playing go on until they are removed or cleared.
    if (this.fxLayer instanceof BattleFxLayerComponent) this.fxLayer.skipping = hidden;
  }

  play(): void {
    this.layer?.play();
    this.effects?.play();
    if (this.camera) this.camera.enabled = true;
  }

  pause(): void {
    this.layer?.pause();
    this.effects?.pause();
  }

  override getSpeed(): number {
    return this.speed;
  }

  override setSpeed(speed: number): void {
    // Kept here too, so that `getSpeed` answers even without any layer.
    this.speed = speed;
    this.layer?.setSpeed(speed);
    this.effects?.setSpeed(speed);
  }

  /** Straight to the end. What is computed here stays as it is. */
  skip(): void {
    const record = BattleModule.Ins.getBattle(this.uuid);
    // Without a record nothing is touched, not even the running effects.
    if (!record) return;
    // With this mode the record has the final lives. In the others the units keep the state they
    // have reached.
    if (record.aiMode === AiMode.NONE) {
      const lives = new Map(record.entityResults?.map(({ entityId, life }) => [entityId, Number(life)]));
      // All units go back to where they began. One whose result says 350 is alive and visible
      // there; one without a result gets 0 and is dead and hidden.
      for (const { entityId, initPos } of this.units.values()) {
        this.change(entityId, ViewUpdateFlag.UI_INFO | ViewUpdateFlag.POS | ViewUpdateFlag.VISIBLE, unit => {
          unit.life = lives.get(entityId) ?? 0;
          // Written directly and not through `setLife`, so `unitDead` is not called for those who
          // fall by skipping.
          unit.isDead = unit.life <= 0;
          unit.visible = !unit.isDead;
          unit.pos.set(initPos.x, initPos.y);
        });
      }
    }
    // Has to follow the new lives, or the sides would show the sums from before the skip.
    this.refreshSides();
    this.effects?.clear();
  }

  /** For the next battle, or the same one again. */
  reset(): void {
    // Units, sides and variables stay, so the same battle can be played again without `setData`.
    this.layer?.reset();
    this.effects?.clear();
    this.resultListener = undefined;
  }

  clear(): void {
    this.layer?.clear();
    this.units.clear();
    // A new list instead of emptying the old one, which belongs to whoever called `setData`.
    // `sceneInfo` keeps its values, and so `uuid`, until the next `setData`.
    this.sides = [];
    this.effects?.clear();
    this.clearVars();
    this.resultListener = undefined;
  }

  /**
   * Narrows `fxLayer` to the component that can also be played, paused and cleared; with any other
   * kind of layer those calls do nothing.
   */
  private get effects(): BattleFxLayerComponent | undefined {
    return this.fxLayer instanceof BattleFxLayerComponent ? this.fxLayer : undefined;
  }
}
