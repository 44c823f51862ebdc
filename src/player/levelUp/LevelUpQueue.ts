import { OpenConditionType } from '../../core/enums/OpenConditionType';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { TimerMgr } from '../../core/time/TimerMgr';
import { RewardParser } from '../../net/entity/RewardParser';
import { MainStateEventType } from '../../ui/state/MainStateEventType';
import { MainStateMgr } from '../../ui/state/MainStateMgr';
import { PopQueueChannel, type PopQueueEntry, PopQueueKind } from '../../ui/state/PopQueue';
import { UIMgr } from '../../ui/view/UIMgr';
import { ViewEventType } from '../../ui/view/ViewEventType';
import type { LevelUpPush } from '../RoleMsg';

const POPUP = 'RoleLevelUpPopup';

/** What a new level may open. */
const levelConditions = [
  OpenConditionType.Level,
  OpenConditionType.LevelOrVip,
  OpenConditionType.LevelAndVip,
  OpenConditionType.OpenDayAndLevel,
  OpenConditionType.OpenConditionType_11,
  OpenConditionType.OpenConditionType_12,
];

/**
 * A new level is celebrated as soon as the main screen has time for it, and not before the experience for it is there.
 * What the level gives is the player's when the pop-up closes, however that happens.
 */
export class LevelUpQueue {
  private waiting?: LevelUpPush;
  private shown?: LevelUpPush;
  private hasExp = false;

  private readonly entry: PopQueueEntry = {
    priority: PopQueueKind.LevelUp,
    judgeFunc: () => this.hasExp && this.waiting !== undefined && !this.shown,
    commendFunc: () => this.open(),
  };

  start(): void {
    MainStateMgr.Ins.queueAdd(PopQueueChannel.MainPop, this.entry);
    UIMgr.Ins.on(ViewEventType.Close, this.onViewClosed, this);
  }

  stop(): void {
    MainStateMgr.Ins.queueRemove(PopQueueChannel.MainPop, this.entry);
    UIMgr.Ins.off(ViewEventType.Close, this.onViewClosed, this);
    this.waiting = undefined;
    this.shown = undefined;
    this.hasExp = false;
  }

  /** A second new level, before the pop-up for the first has opened, shares it. */
  add(push: LevelUpPush): void {
    const { waiting } = this;
    if (waiting) {
      push.oldLevel = waiting.oldLevel;
      RewardParser.Ins.apply(waiting.gained, undefined, false, false);
    }
    this.waiting = push;
    this.hasExp = false;
  }

  /** A reward has brought experience. */
  onExpGained(): void {
    this.hasExp = true;
    // A pop-up that could not be loaded goes without a word.
    if (!UIMgr.Ins.isOpen(POPUP)) this.finish();
  }

  private open(): void {
    const { waiting: s2c } = this;
    if (!s2c) return;
    this.shown = s2c;
    this.waiting = undefined;
    this.hasExp = false;
    MainStateMgr.Ins.rebuildPreviews(levelConditions);
    UIMgr.Ins.open(POPUP, ViewLayerType.Window, { s2c });
  }

  private onViewClosed(_: UIMgr, [name]: [string]): void {
    if (name === POPUP) this.finish();
  }

  private finish(): void {
    const { shown } = this;
    if (!shown) return;
    this.shown = undefined;
    MainStateMgr.Ins.emit(MainStateEventType.RoleLevelUpClosed);
    TimerMgr.Ins.callFew(showNext);
    RewardParser.Ins.apply(shown.gained, undefined, false);
  }
}

function showNext(): void {
  MainStateMgr.Ins.tryShow(PopQueueChannel.MainPop, 0, undefined, true);
}
