/*
 * Keeps, for each event type, a list of the passive skills and buffs that wait for it. `fire`
 * reports something that happened to one unit, `fireAll` something that concerns everybody; both
 * walk the list in the order of subscription. Skills are cast when `isTriggered` agrees, buffs are
 * handed to their handler. Answers may subscribe or unsubscribe while a walk is going on, and the
 * lists are changed with that in mind.
 */
import type { TriggerType } from '../../data/TriggerType';
import { CastSource } from '../BattleViewEnum';
import type { BattleSkill } from './BattleSkill';
import type { BattleUnit } from './BattleUnit';
import type { BattleWorld } from './BattleWorld';
import type { BuffInstance } from './BuffInstance';
import { CastContext } from './CastContext';
import { castPassive, isTriggered } from './casts';

/** Either a passive skill or a buff. */
interface Subscription {
  readonly unit: BattleUnit;
  readonly skill?: BattleSkill;
  readonly buff?: BuffInstance;
  isOver: boolean;
}

/** Who in a battle waits for which event. */
export class BattleTriggerMap {
  /**
   * Indexed by `TriggerType`. A type without subscribers is undefined, not an empty list, and
   * `isAwaited` relies on that.
   */
  private readonly waiting: (Subscription[] | undefined)[] = [];

  constructor(private readonly world: BattleWorld) {}

  /** Lets the buff's `onTrigger` answer to the event, until `unsubscribe`. */
  subscribe(type: TriggerType, holder: BattleUnit, buff: BuffInstance): void {
    this.add(type, { unit: holder, skill: undefined, buff, isOver: false });
  }

  unsubscribe(type: TriggerType, buff: BuffInstance): void {
    const list = this.waiting[type];
    const ended = list?.find(each => each.buff === buff);
    if (!list || !ended) return;
    // A walk that is under way still holds the old list, so the mark is what keeps `tellBuff` from
    // calling a buff that has ended.
    ended.isOver = true;
    // not in place: the event may just be on its way through the list
    this.waiting[type] = list.length > 1 ? list.filter(each => each !== ended) : undefined;
  }

  subscribeSkill(type: TriggerType, unit: BattleUnit, skill: BattleSkill): void {
    this.add(type, { unit, skill, buff: undefined, isOver: false });
  }

  /** Whether it is worth telling. */
  isAwaited(type: TriggerType): boolean {
    return this.waiting[type] !== undefined;
  }

  /** Something has happened to the unit. */
  fire(type: TriggerType, unit: BattleUnit, event?: CastContext): void {
    const list = this.waiting[type];
    if (!list) return;
    // The length is read anew each time, so what is pushed to this list during the walk still gets
    // its turn.
    for (let i = 0; i < list.length; i++) {
      const { unit: caster, skill } = list[i]!;
      if (!skill) this.tellBuff(list[i]!, unit, event);
      else if (isTriggered(caster, unit, skill, this.world, event)) {
        // The caster is the skill's owner and the target the unit to which it happened. `fireAll`
        // passes its event on unchanged instead.
        const cast = new CastContext(CastSource.TRIGGER, 0, caster.id, skill.skillID);
        cast.targetId = unit.id;
        cast.status = event?.status ?? 0;
        castPassive(caster, skill, this.world, cast);
      }
    }
  }

  /** Something has happened that concerns everybody. */
  fireAll(type: TriggerType, event?: CastContext): void {
    const list = this.waiting[type];
    if (!list) return;
    for (let i = 0; i < list.length; i++) {
      const { unit, skill } = list[i]!;
      // With nobody in particular concerned, the holder is also given as the other unit.
      if (!skill) this.tellBuff(list[i]!, unit, event);
      else if (isTriggered(unit, unit, skill, this.world, event)) castPassive(unit, skill, this.world, event);
    }
  }

  private add(type: TriggerType, subscription: Subscription): void {
    const list = this.waiting[type];
    if (list) list.push(subscription);
    else this.waiting[type] = [subscription];
  }

  private tellBuff({ unit, buff, isOver }: Subscription, other: BattleUnit, event?: CastContext): void {
    if (buff && !isOver) buff.handler.onTrigger?.(unit, other, buff, this.world, event);
  }
}
