import { BaseComponent } from '../../../core/base/BaseComponent';
import { RegisterClass } from '../../../core/base/RegisterClass';
import { Logger } from '../../../core/log/Logger';
import { AttrId } from '../../../data/AttrId';
import { Vec3Value } from '../../../data/Vec3Value';
import type { PointLike } from '../../../engine/math';
import type { BattleAgency } from '../../BattleAgency';
import type { BattleRes } from '../../BattleRes';
import { BattleResType } from '../../BattleResType';
import type { BattleUnitInfo } from '../../BattleUnitInfo';
import { AiMode, WinWay } from '../../BattleViewEnum';
import { BattleLoop } from '../../world/BattleLoop';
import { BattleWorld } from '../../world/BattleWorld';
import { CommandLoop } from '../../world/CommandLoop';
import { seededChance } from '../../world/chance';
import type { Fight } from '../../world/fight';
import { makeUnit } from '../../world/makeUnit';
import { shamCopy } from '../../world/taps';
import { BattleNotes } from './BattleNotes';
import type { BattleRunner } from './BattleRunner';

/** Seconds between two steps of the battle, and between two strikes of the player, at least. */
const STEP = 0.1;
/** Seconds in which something must have happened. */
const STALL_TIME = 20;

/** Computes a battle here, in the time in which it is shown. */
@RegisterClass('BattleWorldRunner')
export class BattleWorldRunner extends BaseComponent implements BattleRunner {
  /** False when nothing has happened for a long time. */
  progressing = true;

  private world?: BattleWorld;
  private notes?: BattleNotes;
  private mode = AiMode.NONE;
  private speed = 1;
  private isRunning = false;
  private isAuto = false;
  private cmdInterval = STEP;
  // Seconds of the battle's own time.
  private sinceCmd = 0;
  private sinceStep = 0;
  /** Seconds until the next look at whether the battle goes on, and how far it was at the last one. */
  private toLook = STALL_TIME;
  private lastSeen = '';
  /** What was told of units that are still on their way into the battle. */
  private readonly early = new Map<number, [attr: AttrId, value: number]>();

  // ---------------------------------------------------------------- set-up

  init(agency: BattleAgency, mode: AiMode, uuid: string, maxRound: number): void {
    this.reset();
    this.notes = new BattleNotes(agency);
    const world = new BattleWorld(uuid, seededChance(uuid), this.notes);
    world.maxRound = maxRound;
    world.winWay = mode === AiMode.GUIDE ? WinWay.Guide : WinWay.Normal;
    this.world = world;
    this.mode = mode;
  }

  /** A battle that was over goes on. */
  addUnit(unit: BattleUnitInfo): void {
    if (!this.world) return;
    makeUnit(unit, this.world);
    this.world.isEnd = false;
    const told = this.early.get(unit.entityId);
    this.early.delete(unit.entityId);
    if (told) this.setAttrBase(unit.entityId, ...told);
  }

  get fought(): Pick<Fight, 'rounds' | 'units'> | undefined {
    const { world, notes } = this;
    return world && notes && { rounds: notes.rounds, units: world.units };
  }

  play(): void {
    this.isRunning = true;
    this.toLook = STALL_TIME;
  }

  /** Strikes are still shown. */
  stop(): void {
    this.isRunning = false;
  }

  reset(): void {
    this.world = undefined;
    this.notes = undefined;
    this.isRunning = false;
    this.progressing = true;
    this.sinceStep = 0;
    this.lastSeen = '';
  }

  clear(): void {
    this.reset();
  }

  setSpeed(speed: number): void {
    this.speed = speed;
  }

  setAttrBase(entityId: number, attr: AttrId, value: number): void {
    const known = this.world?.entites.get(entityId)?.attrs[attr];
    if (known) known.base = value;
    else this.early.set(entityId, [attr, value]);
  }

  /** With all that it has besides its base. */
  setAttrValue(entityId: number, attr: AttrId, value: number): void {
    const unit = this.world?.entites.get(entityId);
    unit?.addAttr(attr, value - unit.getAttr(attr));
  }

  // ---------------------------------------------------------------- the player strikes

  setAuto(auto: boolean): void {
    if (auto !== this.isAuto && this.world) this.world.lastCmdResult = undefined;
    this.isAuto = auto;
  }

  setCmdInterval(seconds: number): void {
    this.cmdInterval = Math.max(STEP, seconds);
  }

  sendPos(place: PointLike): void {
    this.strike(new Vec3Value(place.x, place.y));
  }

  /** Hasty strikes are none. Without a place the battle chooses whom it hits. */
  private strike(pos?: Vec3Value): void {
    const { world } = this;
    if (!world || this.sinceCmd <= this.cmdInterval) return;
    this.sinceCmd = 0;
    if (this.isRunning && !world.isEnd) world.cmd.push({ pos });
    else if (pos) shamCopy(world, pos);
  }

  // ---------------------------------------------------------------- what has been shown

  pushResult(result: BattleRes): void {
    const { world, mode } = this;
    if (!world || mode === AiMode.SCRIPT) return;
    (result.resType === BattleResType.Cmd ? world.shownCmdResults : world.shownResults).push(result);
  }

  /** While the server's rounds are played, they say who has died. */
  syncDeath({ entityId, effect }: BattleRes): void {
    if (this.mode === AiMode.SCRIPT && effect && effect.life <= 0)
      this.setAttrValue(entityId, AttrId.Life, effect.life);
  }

  addSkillCast(fromId: number, skillID: number, lastId?: number): void {
    this.world?.finishedSkills.push({ fromId, skillID, lastId });
  }

  setWorldFlag(effectId: number, extra: unknown): void {
    this.world?.effectExtras.set(effectId, extra);
  }

  // ---------------------------------------------------------------- going on

  override update(dt: number): void {
    const { world, speed } = this;
    if (!world) return;
    this.sinceCmd += dt * speed;
    this.sinceStep += dt * speed;
    if (this.mode === AiMode.NORMAL && this.isRunning && !world.isEnd) this.look(world, dt);
    try {
      if (this.isAuto) this.strike();
      if (this.isRunning && !world.isEnd && this.sinceStep >= STEP * speed) this.step(world);
    } catch (error) {
      Logger.error('A step of the battle has failed', world.uuid, error);
    }
  }

  private step(world: BattleWorld): void {
    const elapsed = this.sinceStep;
    this.sinceStep = 0;
    (this.mode === AiMode.SCRIPT ? CommandLoop : BattleLoop).tick(world, elapsed);
  }

  private look({ round, doList, turns }: BattleWorld, dt: number): void {
    this.toLook -= dt;
    if (this.toLook > 0) return;
    this.toLook = STALL_TIME;
    const seen = [round, doList.length, turns].join();
    this.progressing = seen !== this.lastSeen;
    this.lastSeen = seen;
  }
}
