import { RegisterClass } from '../../../core/base/RegisterClass';
import { ViewLayerType } from '../../../core/enums/ViewLayerType';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { FunctionOpenMgr } from '../../../core/open/FunctionOpenMgr';
import { JumpMgr } from '../../../core/open/JumpMgr';
import { TimeMgr } from '../../../core/time/TimeMgr';
import { TimerMgr } from '../../../core/time/TimerMgr';
import { FeatureId } from '../../../data/FeatureId';
import { CanyonModule } from '../../../dungeon/invasion/CanyonModule';
import { CanyonModuleEventType } from '../../../dungeon/invasion/CanyonModuleEventType';
import { HighPVPModule } from '../../../season/championship/HighPVPModule';
import { HighPVPModuleEventType } from '../../../season/championship/HighPVPModuleEventType';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { NodePanel } from '../../../ui/view/NodePanel';
import { UIMgr } from '../../../ui/view/UIMgr';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { ImageRichText } from '../../../ui/widgets/ImageRichText';
import { AdvModule } from '../../race/AdvModule';
import { AdvModuleEventType } from '../../race/AdvModuleEventType';
import { AdvSectionTable } from '../../race/AdvSectionTable';

const RED_PACKETS = 'HighPVPRedBagView';

/** The way back to what the player has begun elsewhere, and to what waits there. */
@RegisterClass('HomeEntries')
export class HomeEntries extends NodePanel {
  private readonly canyonBtn = this.c('canyonBtn', ColorBtn);
  private readonly canyonState = this.c('lb_canyon', GameLabel);
  private readonly advBtn = this.c('advBtn', ColorBtn);
  private readonly advState = this.c('rich_adv', ImageRichText);
  private readonly redPacketBtn = this.c('redPacketBtn', ColorBtn);
  private readonly redPacketCount = this.c('lb_redPackets', GameLabel);
  private readonly redPacketTime = this.c('lb_redPacketTime', GameLabel);
  private timer = 0;

  protected override onShow(): void {
    this.listen(CanyonModule.Ins, CanyonModuleEventType.InfoChanged, this.drawCanyon);
    this.listen(AdvModule.Ins, AdvModuleEventType.EntryChanged, this.drawAdvRace);
    this.listen(HighPVPModule.Ins, HighPVPModuleEventType.RedPacketsChanged, this.drawRedPackets);
    this.listen(this.canyonBtn, TouchEventType.Click, () => JumpMgr.Ins.jumpTo(FeatureId.Canyon));
    this.listen(this.advBtn, TouchEventType.Click, () => JumpMgr.Ins.jumpTo(FeatureId.AdvRace));
    this.listen(this.redPacketBtn, TouchEventType.Click, () => UIMgr.Ins.open(RED_PACKETS, ViewLayerType.Window));
    this.untilHidden(() => TimerMgr.Ins.remove(this.timer));
    this.refresh();
  }

  override refresh(): void {
    this.drawCanyon();
    this.drawAdvRace();
    this.drawRedPackets();
  }

  private drawCanyon(): void {
    this.canyonBtn.node.active = CanyonModule.Ins.isUnderway;
    this.canyonState.string = `正在挑战第${CanyonModule.Ins.wave}波`;
  }

  private drawAdvRace(): void {
    const { isFighting, stageInfo } = AdvModule.Ins;
    this.advBtn.node.active = isFighting && FunctionOpenMgr.Ins.checkOpen(FeatureId.AdvRace, false).allow;
    const stage = Math.min(stageInfo?.stage || 1, AdvSectionTable.store.length);
    this.advState.string = `正在挑战第<color=#ffd98a>${stage}</c>关`;
  }

  private drawRedPackets(): void {
    const { redPackets } = HighPVPModule.Ins;
    this.redPacketCount.string = `可领取红包：${redPackets.redPacketInfo?.packetIds?.length ?? 0}个`;
    this.showRedPacketTime(redPackets.redPacketCountdown() ?? 0);
  }

  private showRedPacketTime(seconds: number): void {
    TimerMgr.Ins.remove(this.timer);
    this.redPacketBtn.node.active = seconds > 0;
    this.redPacketTime.string = `倒计时:${TimeMgr.Ins.formatHMS(seconds)}`;
    if (seconds > 0) this.timer = TimerMgr.Ins.once(1, () => this.countDown(seconds - 1));
  }

  private countDown(seconds: number): void {
    this.showRedPacketTime(seconds);
    if (seconds <= 0) UIMgr.Ins.close(RED_PACKETS);
  }
}
