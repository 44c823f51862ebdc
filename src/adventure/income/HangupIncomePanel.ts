import { ActModule } from '../../activity/ActModule';
import { ActModuleEventType } from '../../activity/ActModuleEventType';
import { RegisterClass } from '../../core/base/RegisterClass';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { TouchEventType } from '../../core/events/TouchEventType';
import { Logger } from '../../core/log/Logger';
import { toast } from '../../core/open/toast';
import { UserCacheMgr } from '../../core/storage/UserCacheMgr';
import { TimeMgr } from '../../core/time/TimeMgr';
import { Switch, SwitchKey } from '../../data/SwitchKey';
import { Toggle } from '../../engine/components/Toggle';
import { entityRow } from '../../net/entity/entityRow';
import type { SEntity } from '../../net/records/SEntity';
import { CmdType } from '../../platform/CmdType';
import { SDKMgr } from '../../platform/SDKMgr';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import type { ItemIcon } from '../../ui/common/item/ItemIcon';
import { showDot } from '../../ui/common/reddot/showDot';
import { ScrollListView } from '../../ui/list/ScrollListView';
import { PopupView } from '../../ui/view/PopupView';
import { sampleArgs } from '../../ui/view/samples';
import { UIMgr } from '../../ui/view/UIMgr';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { RiskModule } from '../RiskModule';
import { RiskModuleEventType } from '../RiskModuleEventType';
import { RiskProxy } from '../RiskProxy';
import { hangupTime } from './hangupTime';
import { IncomeAdPanel } from './IncomeAdPanel';
import { incomeConfig } from './incomeConfig';
import { sampleIncome } from './sampleIncome';

/** Seconds after which there is something to collect. */
const LEAST = 60;
/** Whether the host collects the game along with the income, as a list of one. */
const COLLECT_KEY = 'HangupCollectOption';

/** What the adventure has brought in since the player collected it last. */
@RegisterClass('HangupIncomePanel')
export class HangupIncomePanel extends PopupView {
  private readonly closeBtn = this.c('closeBtn', ColorBtn);
  private readonly lb_elapsed = this.c('lb_elapsed', GameLabel);
  private readonly lb_left = this.c('lb_left', GameLabel);
  private readonly buyBtn = this.c('buyBtn', ColorBtn);
  private readonly income = this.c('income', ScrollListView<ItemIcon>);
  private readonly inviteBtn = this.c('inviteBtn', ColorBtn);
  private readonly collectBtn = this.c('collectBtn', ColorBtn);
  private readonly collectOption = this.c('collectOption', Toggle);
  private readonly gp_ad = this.g('gp_ad');
  private readonly adverts = new IncomeAdPanel();

  protected override onInit(): void {
    this.adverts.init(this.gp_ad);
  }

  protected override onDestroy(): void {
    this.adverts.dispose();
  }

  protected override onShow(): void {
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
    this.listen(this.collectBtn, TouchEventType.Click, this.collect);
    this.listen(this.inviteBtn, TouchEventType.Click, this.invite);
    this.listen(this.buyBtn, TouchEventType.Click, () => UIMgr.Ins.open('HangupCapBuyPopup', ViewLayerType.Window));
    this.listen(RiskModule.Ins, RiskModuleEventType.InfoChanged, () => this.refresh());
    for (const type of [
      ActModuleEventType.InfoUpdated,
      ActModuleEventType.InfoListChanged,
      ActModuleEventType.DataUpdated,
    ]) {
      this.listen(ActModule.Ins, type, () => this.showOffers());
    }
    this.everySecond(() => this.onSecond());

    this.collectOption.node.active = SDKMgr.Ins.getSwitch(Switch.CollectOption, false);
    this.collectOption.isChecked = UserCacheMgr.Ins.getData<boolean[]>(COLLECT_KEY)?.[0] ?? true;
    this.listen(this.collectOption.node, 'toggle', ({ isChecked }: Toggle) => {
      UserCacheMgr.Ins.setData(COLLECT_KEY, [isChecked]);
    });

    if (Number(SDKMgr.Ins.getSwitch(Switch.AdOpen, 0)) === 1) this.adverts.showRoot();
    else this.adverts.hide();
    RiskProxy.Ins.sync();
  }

  protected override onHide(): void {
    this.adverts.hide();
  }

  override refresh(): void {
    this.income.updateItems(knownThings(RiskModule.Ins.boostInfo?.income));
    this.showTime();
    this.showOffers();
  }

  private onSecond(): void {
    this.showTime();
    this.adverts.showPause();
    const { hangupDt } = RiskModule.Ins.boostInfo ?? {};
    if (hangupDt && (TimeMgr.Ins.serverTime() - hangupDt) % incomeConfig('syncPeriod') === 0) RiskProxy.Ins.sync();
  }

  private showTime(): void {
    const { elapsed, left } = hangupTime();
    this.lb_elapsed.string = TimeMgr.Ins.formatHMS(elapsed);
    this.lb_left.string = left > 0 ? `还可挂机${TimeMgr.Ins.formatHMS(left)}` : '挂机时间已满';
  }

  /** Ways to more of it. */
  private showOffers(): void {
    const isHidden = Boolean($pf(SwitchKey[Switch.AdHidden]!, 0));
    this.buyBtn.node.active = !isHidden && RiskModule.Ins.findHourPackEntry() !== undefined;
    this.inviteBtn.node.active = Number(SDKMgr.Ins.getSwitch(Switch.FriendInvite, 0)) === 1;
    this.showInviteDot();
    this.adverts.refresh();
  }

  private showInviteDot(): void {
    const { helpFriends = [] } = RiskModule.Ins.boostInfo ?? {};
    const hasRoom = helpFriends.length < incomeConfig('friends');
    showDot(this.inviteBtn, hasRoom && !RiskModule.Ins.isHelperSeenToday());
  }

  private collect(): void {
    if (hangupTime().elapsed < LEAST) {
      toast.show('挂机不足1分钟，暂无收益');
      return;
    }
    RiskProxy.Ins.collect();
    this.close();
    const { node, isChecked } = this.collectOption;
    if (node.active && isChecked) SDKMgr.Ins.sdk.cmd({ kind: CmdType.Collect });
  }

  private invite(): void {
    RiskModule.Ins.markHelperSeen();
    this.showInviteDot();
    UIMgr.Ins.open('HangupInvitePopup', ViewLayerType.Window);
  }
}

/** The server may be newer than the game. */
function knownThings(income: readonly SEntity[] = []): SEntity[] {
  return income.filter(({ kind, code }) => {
    const isKnown = entityRow(kind, code) !== undefined;
    if (!isKnown) Logger.warn(`The income has the unknown thing ${kind}/${code}`);
    return isKnown;
  });
}

sampleArgs(HangupIncomePanel, sampleIncome);
