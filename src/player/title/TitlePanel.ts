import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { toast } from '../../core/open/toast';
import { CountdownLabel } from '../../core/time/CountdownLabel';
import { TimeMgr } from '../../core/time/TimeMgr';
import { BtnColor } from '../../data/BtnColor';
import { GetWayTable } from '../../data/tables/GetWayTable';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { followWay } from '../../ui/common/item/ItemSourceHelper';
import { CodeIconComponent } from '../../ui/common/scene/CodeIconComponent';
import { sampleArgs } from '../../ui/view/samples';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { SkinState } from '../summoner/SkinState';
import { SummonerModuleEventType } from '../summoner/SummonerModuleEventType';
import { SummonerRankRules } from '../summoner/SummonerRankRules';
import { WardrobePanel } from '../summoner/WardrobePanel';
import { sampleTitles } from './sampleTitles';
import { TitleModule } from './TitleModule';
import { TitleProxy } from './TitleProxy';
import { type TitleRow, TitleTable } from './TitleTable';

/** 称号: what the player may call themselves. */
@RegisterClass('TitlePanel')
export class TitlePanel extends WardrobePanel<TitleRow> {
  protected override readonly wornLook = { text: '卸下', color: BtnColor.GREEN };
  protected override readonly noAttrs = '暂无称号属性';
  private readonly badge = this.c('badge', CodeIconComponent);
  private readonly timeRow = this.c('timeRow', CountdownLabel);
  private readonly timeCaption = this.c('timeCaption', GameLabel);
  private readonly time = this.c('time', GameLabel);
  private readonly wayNode = this.g('wayNode');
  private readonly way = this.c('way', GameLabel);
  private readonly jumpBtn = this.c('jumpBtn', ColorBtn);

  protected override rows = () => TitleTable.store.getValues().toArray();
  protected override isOwned = (code: number) => TitleModule.Ins.getTitleOfCode(code) !== undefined;
  protected override isWorn = (code: number) => (TitleModule.Ins.getTitleOfCode(code)?.pos ?? 0) > 0;

  protected override onShow(): void {
    super.onShow();
    this.listen(this.jumpBtn, TouchEventType.Click, this.onJump);
    this.listen(TitleModule.Ins, SummonerModuleEventType.TitleListChanged, this.onDressed);
    this.listen(TitleModule.Ins, SummonerModuleEventType.TitleChanged, this.onGained);
    this.listen(TitleModule.Ins, SummonerModuleEventType.TitleRefresh, this.refresh);
  }

  protected override showChosen({ code, getWay }: TitleRow): void {
    this.figure.model = SummonerRankRules.summonerModelPath();
    this.badge.setCode(code);
    const way = GetWayTable.get(getWay);
    this.wayNode.active = way !== undefined;
    this.way.string = way?.desc ?? '';
    this.jumpBtn.node.active = Boolean(way?.fid);
    this.showTime(code);
  }

  private showTime(code: number): void {
    const title = TitleModule.Ins.getTitleOfCode(code);
    this.timeRow.stop();
    this.timeCaption.string = title?.expireTime ? '剩余时限:' : '到期时限:';
    this.timeCaption.node.active = title !== undefined;
    this.time.string = title ? '永久' : '尚未拥有';
    if (title?.expireTime) this.timeRow.runCountdown(Math.max(0, title.expireTime - TimeMgr.Ins.serverTime()));
  }

  private onJump(): void {
    const { fid = 0 } = GetWayTable.get(this.chosen?.row.getWay ?? 0) ?? {};
    if (followWay(fid)) this.close();
  }

  // ---------------------------------------------------------------- buying and wearing

  protected override buy(code: number): void {
    TitleProxy.Ins.activateTitle({ id: code });
  }

  protected override wear(code: number): void {
    TitleProxy.Ins.wearTitle({ uuid: TitleModule.Ins.getTitleUuid(code) ?? '' });
  }

  protected override onWorn(): void {
    TitleProxy.Ins.wearTitle({ uuid: '' });
  }

  private onGained(_: TitleModule, [code]: [number]): void {
    this.update();
    if (code === this.chosen?.key) toast.show('激活成功');
  }

  private onDressed(): void {
    const before = this.chosen?.state;
    this.update();
    const { state } = this.chosen ?? {};
    if (state === before) return;
    if (state === SkinState.weared) toast.show('穿戴成功');
    else if (state === SkinState.actived) toast.show('卸下成功');
  }
}

sampleArgs(TitlePanel, () => sampleTitles());
