import { BaseManager } from '../../core/base/BaseManager';
import { RegisterClass } from '../../core/base/RegisterClass';
import { RegisterManager } from '../../core/base/RegisterManager';
import { listOf, readJson } from '../../core/base/readJson';
import { single } from '../../core/base/single';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { FunctionOpenMgr } from '../../core/open/FunctionOpenMgr';
import { JumpMgr } from '../../core/open/JumpMgr';
import { FeatureId } from '../../data/FeatureId';
import { EntityFactory } from '../../net/entity/EntityFactory';
import type { EntityRecord } from '../../net/entity/ItemEntity';
import { RewardParser } from '../../net/entity/RewardParser';
import type { SCost, SReward } from '../../net/records/SReward';
import { RewardPopup } from '../../ui/common/reward/RewardPopup';
import { MainStateMgr } from '../../ui/state/MainStateMgr';
import { UIMgr } from '../../ui/view/UIMgr';
import type { DrawUpdateType } from './DrawUpdateType';
import type { DrawInfo } from './ExchangeMsg';
import { ExchangeProxy } from './ExchangeProxy';

/** What came out with the same luck. */
interface DrawTier {
  /** How many times the usual amount. */
  multiple: number;
  prizes: EntityRecord[];
}

/** The lucky draw: how often the player may still draw, and what came out. It announces `DrawUpdateType`. */
@RegisterManager
@RegisterClass('LuckyDrawModule')
export class LuckyDrawModule extends BaseManager {
  static get Ins() {
    return single(LuckyDrawModule);
  }

  private _info?: DrawInfo;
  private isRequested = false;

  /** Nothing before the function is open. */
  get info(): DrawInfo | undefined {
    return this._info;
  }

  override onLogin(): void {
    JumpMgr.Ins.registerJump(FeatureId.LuckyDraw, openDraw);
    this.requestInfo();
    if (!this.isRequested) FunctionOpenMgr.Ins.watchOpen(FeatureId.LuckyDraw, this.requestInfo, this);
  }

  override onLogout(): void {
    this.isRequested = false;
    this._info = undefined;
    FunctionOpenMgr.Ins.unwatchOpen(FeatureId.LuckyDraw);
  }

  override onReset(): void {
    this.isRequested = false;
    this.requestInfo();
  }

  /** Once, as soon as the player may draw. */
  requestInfo(): void {
    if (this.isRequested || !FunctionOpenMgr.Ins.checkOpen(FeatureId.LuckyDraw, false).allow) return;
    this.isRequested = true;
    ExchangeProxy.Ins.requestInfo();
  }

  updateInfo(
    info: DrawInfo | undefined,
    type: DrawUpdateType,
    reward?: SReward,
    cost?: SCost,
    tierText?: string,
  ): void {
    this._info = info;
    RewardParser.Ins.apply(reward, cost, false);
    showPrizes(listOf(readJson<readonly DrawTier[]>(tierText, 'What a lucky draw has brought')));
    this.emit(type);
  }
}

function openDraw(): void {
  if (!FunctionOpenMgr.Ins.checkOpen(FeatureId.LuckyDraw).allow) return;
  MainStateMgr.Ins.openOnTab(FeatureId.Risk, 'LuckyDrawPopup');
}

/** They are credited already. */
function showPrizes(tiers: readonly DrawTier[]): void {
  const rewards = EntityFactory.Ins.createRewardList(tiers.flatMap(({ prizes }) => prizes));
  const rates = tiers.flatMap(({ multiple, prizes }) => prizes.map(() => multiple));
  if (rewards) UIMgr.Ins.open(RewardPopup, ViewLayerType.Window, { rewards, rates });
}
