import { RegisterClass } from '../core/base/RegisterClass';
import { single } from '../core/base/single';
import { SoundName } from '../data/SoundName';
import { RewardParser } from '../net/entity/RewardParser';
import type { Equip } from '../net/records/Equip';
import type { SCost } from '../net/records/SReward';
import { RegisterProxy } from '../net/session/NetProxyRegistry';
import { ServerProxy } from '../net/session/ServerProxy';
import { AudioMgr } from '../ui/audio/AudioMgr';
import { EquipModule } from './EquipModule';
import { EquipMsg } from './EquipMsg';

/** A function among the arguments of a request is called when the answer is there. */
@RegisterProxy
@RegisterClass('EquipProxy')
export class EquipProxy extends ServerProxy<typeof EquipMsg> {
  static get Ins() {
    return single(EquipProxy);
  }

  constructor() {
    const store = () => EquipModule.Ins;
    const onList = ({ equipList }: { equipList?: Equip[] }) => store().putEquips(equipList);
    const onGrown = ({ equip, cost }: { equip?: Equip; cost?: SCost }, args: unknown[]) => {
      pay(cost);
      if (equip) store().putEquip(equip);
      callBack(args);
    };
    const onPreview = (answer: object, args: unknown[]) => callBack(args, answer);
    super(EquipMsg, {
      equipList: onList,
      equipPush: onList,
      levelUp: onGrown,
      advance: onGrown,
      reclaim(answer, args) {
        RewardParser.Ins.apply(answer.reward, answer.cost);
        if (answer.equip) store().putEquip(answer.equip);
        callBack(args, answer);
      },
      previewReclaim: onPreview,
      previewReset: onPreview,
      levelUpAll({ equipList, cost }) {
        pay(cost);
        store().putEquips(equipList);
      },
      resetHero({ equipList, reward, cost }) {
        RewardParser.Ins.apply(reward, cost);
        store().putEquips(equipList);
      },
    });
  }

  requestAll(args?: unknown[]): void {
    this.send('equipList', undefined, args);
  }

  /** By `num` levels. */
  levelUp(msg: { uuid: string; num: number }, args?: unknown[]): void {
    this.send('levelUp', msg, args);
  }

  /** To the next grade: 进阶. */
  advance(msg: { uuid: string }, args?: unknown[]): void {
    this.send('advance', msg, args);
  }

  /** Gives back what a piece has cost. */
  reclaim(msg: { uuid: string }, args?: unknown[]): void {
    this.send('reclaim', msg, args);
  }

  previewReclaim(msg: { uuid: string }, args?: unknown[]): void {
    this.send('previewReclaim', msg, args);
  }

  levelUpAll(msg: { heroUuid: string }, args?: unknown[]): void {
    this.send('levelUpAll', msg, args);
  }

  previewReset(msg: { heroUuid: string }, args?: unknown[]): void {
    this.send('previewReset', msg, args);
  }

  /** The same as `reclaim` for all that the hero wears. */
  resetHero(msg: { heroUuid: string }, args?: unknown[]): void {
    this.send('resetHero', msg, args);
  }
}

function pay(cost: SCost | undefined): void {
  AudioMgr.Ins.playSound(SoundName.EquipStrengthen);
  RewardParser.Ins.apply(undefined, cost, false);
}

function callBack([done]: unknown[], ...answer: object[]): void {
  if (typeof done === 'function') done(...answer);
}
