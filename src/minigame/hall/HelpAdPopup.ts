import { ActModule } from '../../activity/ActModule';
import { TouchEventType } from '../../core/events/TouchEventType';
import { EATYE } from '../../data/EATYE';
import type { MiniGameKind } from '../../data/MiniGameKind';
import { Switch } from '../../data/SwitchKey';
import type { AdPlacement, AdRequest } from '../../platform/AdPlacement';
import { SDKEventType } from '../../platform/SDKEventType';
import { SDKMgr } from '../../platform/SDKMgr';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { PopupView } from '../../ui/view/PopupView';
import { MiniGameModule } from './MiniGameModule';

/** Where there are no adverts, the games have no help to offer. */
export const isHelpOffered = (): boolean => Number(SDKMgr.Ins.getSwitch(Switch.AdOpen, 0)) === 1;

export interface Help {
  /** The player has earned it. */
  onHelp(): void;
}

/** Base of the pop-ups that help in a game, for an advert or for nothing. Their nodes come from `helpAdPopup`. */
export abstract class HelpAdPopup<Args extends Help = Help> extends PopupView<Args> {
  protected readonly adBtn = this.c('adBtn', ColorBtn);
  protected readonly freeBtn = this.c('freeBtn', ColorBtn);
  private readonly lb_ads = this.g('lb_ads');
  private readonly closeBtn = this.c('closeBtn', ColorBtn);
  protected abstract readonly kind: MiniGameKind;
  protected abstract readonly placement: AdPlacement;

  override refresh(): void {
    this.lb_ads.active = ActModule.Ins.isOpen(EATYE.Act9);
  }

  protected override onShow(): void {
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
    this.listen(this.freeBtn, TouchEventType.Click, this.grant);
    this.listen(this.adBtn, TouchEventType.Click, this.watch);
    this.listen(this.lb_ads, 'touch-end', () => ActModule.Ins.openAct(EATYE.Act92));
    this.listen(SDKMgr.Ins, SDKEventType.AdReward, (_: SDKMgr, [{ slotKey }]: [AdRequest]) => {
      if (slotKey === this.placement) this.grant();
    });
  }

  private watch(): void {
    if (SDKMgr.Ins.getSwitch(Switch.AdSkip, false) || ActModule.Ins.adFreeActive) this.grant();
    else SDKMgr.Ins.sdk.playAds({ slotKey: this.placement });
  }

  private grant(): void {
    MiniGameModule.Ins.addDailyCount(this.kind);
    this.args.onHelp();
    this.close();
  }
}
