import { callBack } from '../boot/session/callBack';
import { RegisterClass } from '../core/base/RegisterClass';
import { single } from '../core/base/single';
import { ViewLayerType } from '../core/enums/ViewLayerType';
import { toast } from '../core/open/toast';
import { RewardParser } from '../net/entity/RewardParser';
import type { Requests } from '../net/message/serverModule';
import type { SReward } from '../net/records/SReward';
import type { ToyRecord } from '../net/records/ToyRecord';
import { RegisterProxy } from '../net/session/NetProxyRegistry';
import { ServerProxy } from '../net/session/ServerProxy';
import { UIMgr } from '../ui/view/UIMgr';
import { changedToy } from './changedToy';
import { ToyModule } from './ToyModule';
import { ToyModuleEventType } from './ToyModuleEventType';
import { ToyMsg } from './ToyMsg';

type Asked = Requests<typeof ToyMsg>;
const { WearChanged, UpStarred, ResetPreview, ResetDone, Refined } = ToyModuleEventType;
const { SoulLevelUp, SoulBreak, Reforged, Exchanged, AttrsCleared } = ToyModuleEventType;

/** Callbacks are called when the request has succeeded. */
@RegisterProxy
@RegisterClass('ToyProxy')
export class ToyProxy extends ServerProxy<typeof ToyMsg> {
  static get Ins() {
    return single(ToyProxy);
  }

  constructor() {
    const store = () => ToyModule.Ins;
    const onWorn = (text: string) => (answer: { toys?: ToyRecord[] }, args: unknown[]) => {
      toast.show(text);
      store().putToys(answer.toys, WearChanged, args);
      callBack(answer, args);
    };
    super(ToyMsg, {
      toyList({ toys, entries, handbook }) {
        store().setToys(toys);
        store().addHandbookEntries(entries);
        store().setHandbook(handbook);
      },
      wear: onWorn('穿戴成功'),
      takeOff: onWorn('卸下成功'),
      changed: ({ toys }) => store().putToys(toys),
      handbookPush: ({ entries }) => store().addHandbookEntries(entries),
      upStar(answer, args) {
        RewardParser.Ins.apply(answer.reward, answer.cost, false);
        store().putToys(answer.toys, UpStarred, args);
        callBack(answer, args);
      },
      activateHandbook({ handbook }, args) {
        store().onHandbookActivated(handbook, args);
        callBack({}, args.slice(1));
      },

      // ---------------------------------------------------------------- random attributes
      reforge(answer, args) {
        RewardParser.Ins.apply(undefined, answer.cost);
        store().putToys(answer.toys);
        store().emit(Reforged, answer, args);
      },
      exchange({ toys, cost }, args) {
        RewardParser.Ins.apply(undefined, cost);
        store().putToys(toys);
        const [left, right] = args as [ToyRecord, ToyRecord];
        store().emit(Exchanged, changedToy(left, toys, right), changedToy(right, toys, left));
      },
      clearAttrs(answer, args) {
        store().putToys(answer.toys);
        store().emit(AttrsCleared, answer, args);
      },
      refine({ toys, cost }) {
        RewardParser.Ins.apply(undefined, cost);
        store().putToys(toys);
        store().emit(Refined);
      },

      // ---------------------------------------------------------------- soul casting
      reset(answer, args) {
        RewardParser.Ins.apply(answer.reward, answer.cost, false);
        store().putToys(answer.toys);
        showReturned(answer.reward);
        store().emit(ResetDone);
        callBack(answer, args);
      },
      resetPreview(answer, args) {
        store().emit(ResetPreview, answer.refundList);
        callBack(answer, args);
      },
      soulLevelUp(answer, args) {
        RewardParser.Ins.apply(undefined, answer.cost);
        store().putToys(answer.toys);
        store().emit(SoulLevelUp, answer, args);
      },
      soulBreak(answer, args) {
        RewardParser.Ins.apply(undefined, answer.cost);
        store().putToys(answer.toys);
        store().emit(SoulBreak, answer, args);
      },
    });
  }

  requestList(args?: unknown[]): void {
    this.send('toyList', undefined, args);
  }

  /** What the hero wears comes off. */
  wear(msg: Asked['wear'], args?: unknown[]): void {
    this.send('wear', msg, args);
  }

  takeOff(msg: Asked['takeOff'], args?: unknown[]): void {
    this.send('takeOff', msg, args);
  }

  upStar(msg: Asked['upStar'], args?: unknown[]): void {
    this.send('upStar', msg, args);
  }

  activateHandbook(msg: Asked['activateHandbook'], args?: [code: number, done?: () => void]): void {
    this.send('activateHandbook', msg, args);
  }

  /** What isn't locked is rolled anew. */
  reforge(msg: Asked['reforge'], args?: unknown[]): void {
    this.send('reforge', msg, args);
  }

  /** With the two treasures as they are now, so that they are found again afterwards. */
  exchange(msg: Asked['exchange'], toys: [left: ToyRecord, right: ToyRecord]): void {
    this.send('exchange', msg, toys);
  }

  clearAttrs(msg: Asked['clearAttrs'], args?: unknown[]): void {
    this.send('clearAttrs', msg, args);
  }

  refine(msg: Asked['refine'], args?: unknown[]): void {
    this.send('refine', msg, args);
  }

  /** What its soul casting has cost comes back. */
  reset(msg: Asked['reset'], args?: unknown[]): void {
    this.send('reset', msg, args);
  }

  requestResetPreview(msg: Asked['resetPreview'], args?: unknown[]): void {
    this.send('resetPreview', msg, args);
  }

  soulLevelUp(msg: Asked['soulLevelUp'], args?: unknown[]): void {
    this.send('soulLevelUp', msg, args);
  }

  soulBreak(msg: Asked['soulBreak'], args?: unknown[]): void {
    this.send('soulBreak', msg, args);
  }
}

/** It is credited already. */
function showReturned(reward: SReward | undefined): void {
  const rewards = RewardParser.Ins.entitiesIn(reward);
  if (rewards) UIMgr.Ins.open('RewardPopup', ViewLayerType.Window, { rewards, noToyShow: true });
}
