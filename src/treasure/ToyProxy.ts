import { callBack } from '../boot/session/callBack';
import { RegisterClass } from '../core/base/RegisterClass';
import { single } from '../core/base/single';
import { ViewLayerType } from '../core/enums/ViewLayerType';
import { toast } from '../core/open/toast';
import { EntityType } from '../data/EntityType';
import { RewardParser } from '../net/entity/RewardParser';
import { Totals } from '../net/entity/Totals';
import type { UuidNum } from '../net/records/SEntity';
import type { SCost, SReward } from '../net/records/SReward';
import type { ToyRecord } from '../net/records/ToyRecord';
import { RegisterProxy } from '../net/session/NetProxyRegistry';
import { ServerProxy } from '../net/session/ServerProxy';
import { UIMgr } from '../ui/view/UIMgr';
import { changedToy, raisedToy } from './changedToy';
import { ToyModule } from './ToyModule';
import { ToyModuleEventType } from './ToyModuleEventType';
import { ToyMsg } from './ToyMsg';

const { WearChanged, UpStarred, ResetPreview, ResetDone, Refined } = ToyModuleEventType;
const { SoulLevelUp, SoulBreak, Reforged, Exchanged, AttrsCleared } = ToyModuleEventType;

/** What was done to a treasure. */
interface Answer {
  toys?: ToyRecord[];
  cost?: SCost;
}

/** What the player does to treasures. `ToyModule` announces what has come of it. */
@RegisterProxy
@RegisterClass('ToyProxy')
export class ToyProxy extends ServerProxy<typeof ToyMsg> {
  static get Ins() {
    return single(ToyProxy);
  }

  constructor() {
    const store = () => ToyModule.Ins;
    const onWorn =
      (text: string) =>
      ({ toys }: Answer, [toy, heroUuid]: unknown[]) => {
        toast.show(text);
        store().putToys(toys, WearChanged, toy, heroUuid);
      };
    const onChanged =
      (event: ToyModuleEventType) =>
      ({ toys, cost }: Answer, [before, ...more]: unknown[]) => {
        RewardParser.Ins.apply(undefined, cost);
        store().putToys(toys);
        store().emit(event, before, changedToy(before as ToyRecord, toys), ...more);
      };
    super(ToyMsg, {
      toyList({ toys, entries, handbook }) {
        Totals.Ins.renew([EntityType.Toy]);
        store().setToys(toys);
        store().addHandbookEntries(entries);
        store().setHandbook(handbook);
      },
      wear: onWorn('穿戴成功'),
      takeOff: onWorn('卸下成功'),
      changed: ({ toys }) => store().putToys(toys),
      handbookPush: ({ entries }) => store().addHandbookEntries(entries),
      upStar({ toys, cost, reward }, [before]) {
        RewardParser.Ins.apply(reward, cost, false);
        store().putToys(toys, UpStarred, before, raisedToy(before as ToyRecord, toys));
      },
      activateHandbook({ handbook }, args) {
        store().onHandbookActivated(handbook);
        callBack({}, args);
      },

      reforge: onChanged(Reforged),
      clearAttrs: onChanged(AttrsCleared),
      refine: onChanged(Refined),
      exchange({ toys, cost }, args) {
        RewardParser.Ins.apply(undefined, cost);
        store().putToys(toys);
        const [left, right] = args as (ToyRecord | undefined)[];
        if (!left || !right) return;
        store().emit(Exchanged, left, right, changedToy(left, toys, right), changedToy(right, toys, left));
      },

      soulLevelUp: onChanged(SoulLevelUp),
      soulBreak: onChanged(SoulBreak),
      resetPreview: ({ refundList }, [toy]) => store().emit(ResetPreview, toy, refundList),
      reset({ reward, ...answer }, args) {
        RewardParser.Ins.apply(reward, undefined, false);
        onChanged(ResetDone)(answer, args);
        showReturned(reward);
      },
    });
  }

  requestList(): void {
    this.send('toyList');
  }

  /** What the hero wears comes off. */
  wear(toy: ToyRecord, heroUuid: string): void {
    this.send('wear', { uuid: toy.uuid, heroUuid }, [toy, heroUuid]);
  }

  takeOff(toy: ToyRecord): void {
    const { uuid, heroUuid } = toy;
    this.send('takeOff', { uuid, heroUuid }, [toy, heroUuid]);
  }

  upStar(toy: ToyRecord): void {
    this.send('upStar', { uuid: toy.uuid }, [toy]);
  }

  activateHandbook(code: number, done?: () => void): void {
    this.send('activateHandbook', { code }, [done]);
  }

  // ---------------------------------------------------------------- random attributes, by slot

  /** What isn't locked is rolled anew. */
  reforge(toy: ToyRecord, locked: readonly number[]): void {
    this.send('reforge', { uuid: toy.uuid, lockSlots: locked.map(slot => ({ slot })) }, [toy]);
  }

  /** `chosen` are those of the treasure with more stars, as many as the other one has; none when both have the same. */
  exchange(left: ToyRecord, right: ToyRecord, chosen: readonly number[]): void {
    const slotExchange = chosen.map(slot => ({ slot }));
    this.send('exchange', { uuidLeft: left.uuid, uuidRight: right.uuid, slotExchange }, [left, right]);
  }

  clearAttrs(toy: ToyRecord): void {
    this.send('clearAttrs', { uuid: toy.uuid }, [toy]);
  }

  refine(toy: ToyRecord, slotId: number): void {
    this.send('refine', { uuid: toy.uuid, slotId }, [toy, slotId]);
  }

  // ---------------------------------------------------------------- soul casting

  soulLevelUp(toy: ToyRecord): void {
    this.send('soulLevelUp', { uuid: toy.uuid }, [toy]);
  }

  soulBreak(toy: ToyRecord, uuidInfos: readonly UuidNum[]): void {
    this.send('soulBreak', { uuid: toy.uuid, uuidInfos }, [toy]);
  }

  requestResetPreview(toy: ToyRecord): void {
    this.send('resetPreview', { uuid: toy.uuid }, [toy]);
  }

  /** What its soul casting has cost comes back. */
  reset(toy: ToyRecord): void {
    this.send('reset', { uuid: toy.uuid }, [toy]);
  }
}

/** It is credited already. */
function showReturned(reward: SReward | undefined): void {
  const rewards = RewardParser.Ins.entitiesIn(reward);
  if (rewards) UIMgr.Ins.open('RewardPopup', ViewLayerType.Window, { rewards, noToyShow: true });
}
