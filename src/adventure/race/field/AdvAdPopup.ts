import { ActModule } from '../../../activity/ActModule';
import { RegisterClass } from '../../../core/base/RegisterClass';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { toast } from '../../../core/open/toast';
import { ResPath } from '../../../core/res/ResPath';
import { ConfigTable } from '../../../core/tables/ConfigTable';
import { TimeMgr } from '../../../core/time/TimeMgr';
import { EATYE } from '../../../data/EATYE';
import { Switch } from '../../../data/SwitchKey';
import { AdPlacement, type AdRequest } from '../../../platform/AdPlacement';
import { SDKEventType } from '../../../platform/SDKEventType';
import { SDKMgr } from '../../../platform/SDKMgr';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { PopupView } from '../../../ui/view/PopupView';
import { sampleArgs } from '../../../ui/view/samples';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { GameSprite } from '../../../ui/widgets/GameSprite';
import { AdvAdRewardType } from '../AdvAdRewardType';
import { AdvModule } from '../AdvModule';
import { AdvModuleEventType } from '../AdvModuleEventType';
import { AdvProxy } from '../AdvProxy';
import { AdvSectionTable } from '../AdvSectionTable';
import { sampleContest } from '../sampleContest';
import { AdvBuffType } from '../WaveBuffTable';
import { buffIcons } from './buffLook';

/** Something for the contest, for an advert. */
@RegisterClass('AdvAdPopup')
export class AdvAdPopup extends PopupView {
  private readonly icon = this.c('icon', GameSprite);
  private readonly offer = this.c('offer', GameLabel);
  private readonly count = this.c('count', GameLabel);
  private readonly adBtn = this.c('btn_ad', ColorBtn);
  private readonly pause = this.c('lb_ad2', GameLabel);
  private readonly card = this.g('lb_ads');
  private readonly refuseBtn = this.c('refuseBtn', ColorBtn);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);

  protected override onShow(): void {
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
    this.listen(this.refuseBtn, TouchEventType.Click, () => {
      AdvModule.Ins.adverts.finish();
      this.close();
    });
    this.listen(this.adBtn, TouchEventType.Click, this.watch);
    this.listen(this.card, 'touch-end', () => ActModule.Ins.openAct(EATYE.Act92));
    this.listen(SDKMgr.Ins, SDKEventType.AdReward, (_: SDKMgr, [{ slotKey }]: [AdRequest]) => {
      if (slotKey === AdPlacement.AdvPath) this.claim();
    });
    this.listen(AdvModule.Ins, AdvModuleEventType.AdStateChanged, () => this.refresh());
    this.everySecond(() => this.showPause());
  }

  override refresh(): void {
    const { adverts } = AdvModule.Ins;
    const { leftToday, perDay } = adverts;
    const offered = leftToday > 0 ? adverts.offered : undefined;
    const isOffered = offered !== undefined;
    this.icon.source = isOffered ? icons[offered] : '';
    this.offer.string = isOffered ? offerOf(offered) : '今日次数已用完';
    this.count.string = isOffered ? `次数${leftToday}/${perDay}` : '';
    for (const button of [this.adBtn, this.refuseBtn]) button.node.active = isOffered;
    this.card.active = isOffered && ActModule.Ins.isOpen(EATYE.Act9);
    this.showPause();
  }

  private showPause(): void {
    const { pause } = AdvModule.Ins.adverts;
    const isWaiting = pause > 0 && this.adBtn.node.active;
    this.adBtn.isGrey = isWaiting;
    this.pause.string = isWaiting ? `${TimeMgr.Ins.formatCountdown(pause)}后可继续观看` : '';
  }

  /** Where there are no adverts, and for the owners of the card, it is paid at once. */
  private watch(): void {
    const hasAdverts = Number(SDKMgr.Ins.getSwitch(Switch.AdOpen, 0)) === 1;
    if (AdvModule.Ins.adverts.pause > 0) toast.show('冷却中');
    else if (hasAdverts && !ActModule.Ins.adFreeActive) SDKMgr.Ins.sdk.playAds({ slotKey: AdPlacement.AdvPath });
    else this.claim();
  }

  private claim(): void {
    const { offered } = AdvModule.Ins.adverts;
    if (offered) AdvProxy.Ins.watchAd({ adKind: offered });
    this.close();
  }
}

const icons: Readonly<Record<AdvAdRewardType, string>> = {
  [AdvAdRewardType.Attr]: buffIcons[AdvBuffType.Attr],
  [AdvAdRewardType.Reward]: ResPath.iconPath('item/treasure_bag'),
  [AdvAdRewardType.Profit]: buffIcons[AdvBuffType.Profit],
};

function offerOf(kind: AdvAdRewardType): string {
  if (kind === AdvAdRewardType.Attr) return '观看视频，全队属性在一段时间内大幅提升';
  if (kind === AdvAdRewardType.Profit) return '观看视频，关卡奖励在一段时间内大幅提升';
  const times = Number(ConfigTable.get('AdvAdRewardRate')?.param ?? 1);
  const drop = AdvSectionTable.get(AdvModule.Ins.stageInfo?.stage ?? 0)?.drops?.entites.first();
  return drop ? `观看视频，立即获得${drop.name}${drop.num * times}` : `观看视频，立即获得${times}倍收益`;
}

sampleArgs(AdvAdPopup, () => void sampleContest());
