import { callBack } from '../../boot/session/callBack';
import { RegisterClass } from '../../core/base/RegisterClass';
import { single } from '../../core/base/single';
import { RewardParser } from '../../net/entity/RewardParser';
import type { Requests } from '../../net/message/serverModule';
import type { Magical } from '../../net/records/Magical';
import type { SCost } from '../../net/records/SReward';
import { RegisterProxy } from '../../net/session/NetProxyRegistry';
import { NetSession } from '../../net/session/NetSession';
import { ServerProxy } from '../../net/session/ServerProxy';
import { MagicModule } from './MagicModule';
import { MagicModuleEventType } from './MagicModuleEventType';
import { MagicMsg } from './MagicMsg';

type Request<K extends keyof Requests<typeof MagicMsg>> = Requests<typeof MagicMsg>[K];

const { SoulLevelUp, SoulSectionBreak, SoulRealmBreak, SoulResetDone, SoulResetPreview } = MagicModuleEventType;

const pay = (cost: SCost | undefined) => RewardParser.Ins.apply(undefined, cost, false);

/** A window may hand along, as first argument, what it does when the answer is applied. */
@RegisterProxy
@RegisterClass('MagicProxy')
export class MagicProxy extends ServerProxy<typeof MagicMsg> {
  static get Ins() {
    return single(MagicProxy);
  }

  constructor() {
    const store = () => MagicModule.Ins;
    const onWorn = (answer: { magical?: Magical }, args: unknown[]) => {
      store().putWeapon(answer.magical);
      callBack(answer, args);
    };
    super(MagicMsg, {
      info({ magicals, entries, handbookRecords }) {
        store().putWeapons(magicals, true);
        store().setHandbook(handbookRecords);
        store().addHandbookEntries(entries);
      },
      wear: onWorn,
      takeOff: onWorn,
      levelUp(answer, args) {
        RewardParser.Ins.apply(answer.reward, answer.cost);
        store().putWeapons(answer.magicals);
        callBack(answer, args);
      },
      starUp(answer, args) {
        pay(answer.cost);
        store().putWeapons(answer.magicals);
        callBack(answer, args);
      },
      engrave(answer, args) {
        pay(answer.cost);
        store().putWeapon(answer.magical);
        callBack(answer, args);
      },
      reset(answer, args) {
        RewardParser.Ins.apply(answer.reward);
        store().putWeapon(answer.magical);
        callBack(answer, args);
      },
      resetPreview: callBack,
      changed: ({ magicals }) => store().putWeapons(magicals),
      /** Only its points count. */
      claimHandbook(answer, args) {
        const points = Number(answer.reward?.exp?.[0]?.num ?? 0);
        store().onHandbookClaimed(answer.handbookRecords, points, args);
        callBack(answer, args.slice(1));
      },
      handbookPush: ({ entries }) => store().addHandbookEntries(entries),
      soulLevelUp(answer, args) {
        pay(answer.cost);
        store().putWeapons(answer.magicals);
        store().emit(SoulLevelUp, answer, args);
      },
      /** The window shows the reward later. */
      soulSectionBreak(answer, args) {
        RewardParser.Ins.apply(answer.reward, answer.cost, false);
        store().putWeapons(answer.magicals);
        store().emit(SoulSectionBreak, answer, args);
      },
      resetSoul({ magical, reward, cost }) {
        RewardParser.Ins.apply(reward, cost);
        store().putWeapon(magical);
        store().emit(SoulResetDone);
      },
      resetSoulPreview: ({ refundPreview }, args) => store().emit(SoulResetPreview, refundPreview, args),
      soulRealmBreak(answer, args) {
        pay(answer.cost);
        store().putWeapons(answer.magicals);
        store().emit(SoulRealmBreak, answer, args);
      },
    });
  }

  /** Until the answer is there, the materials are still listed, and a second tap means the first one's step. */
  awaits(command: 'levelUp' | 'starUp' | 'engrave'): boolean {
    return NetSession.Ins.findPending(MagicMsg.id, MagicMsg.commands[command].out.cmd) !== undefined;
  }

  requestInfo(): void {
    this.send('info');
  }

  wear(msg: Request<'wear'>, args?: unknown[]): void {
    this.send('wear', msg, args);
  }

  takeOff(msg: Request<'takeOff'>, args?: unknown[]): void {
    this.send('takeOff', msg, args);
  }

  levelUp(msg: Request<'levelUp'>, args?: unknown[]): void {
    this.send('levelUp', msg, args);
  }

  starUp(msg: Request<'starUp'>, args?: unknown[]): void {
    this.send('starUp', msg, args);
  }

  engrave(msg: Request<'engrave'>, args?: unknown[]): void {
    this.send('engrave', msg, args);
  }

  reset(msg: Request<'reset'>, args?: unknown[]): void {
    this.send('reset', msg, args);
  }

  resetPreview(msg: Request<'resetPreview'>, args?: unknown[]): void {
    this.send('resetPreview', msg, args);
  }

  /** `args` begin with the weapon's code. */
  claimHandbook(msg: Request<'claimHandbook'>, args?: unknown[]): void {
    this.send('claimHandbook', msg, args);
  }

  soulLevelUp(msg: Request<'soulLevelUp'>, args?: unknown[]): void {
    this.send('soulLevelUp', msg, args);
  }

  soulSectionBreak(msg: Request<'soulSectionBreak'>, args?: unknown[]): void {
    this.send('soulSectionBreak', msg, args);
  }

  resetSoul(msg: Request<'resetSoul'>, args?: unknown[]): void {
    this.send('resetSoul', msg, args);
  }

  resetSoulPreview(msg: Request<'resetSoulPreview'>, args?: unknown[]): void {
    this.send('resetSoulPreview', msg, args);
  }

  soulRealmBreak(msg: Request<'soulRealmBreak'>, args?: unknown[]): void {
    this.send('soulRealmBreak', msg, args);
  }
}
