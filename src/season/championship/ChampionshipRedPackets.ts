import { DAY } from '../../core/time/calendar';
import { TimeMgr } from '../../core/time/TimeMgr';
import { HighPVPStageType, hourOfDay, LOCK, STAGE_END } from './championshipClock';
import type { HighPVPModule } from './HighPVPModule';
import { HighPVPModuleEventType } from './HighPVPModuleEventType';
import type { RedPacketInfo } from './HighPVPMsg';
import { HighPVPProxy } from './HighPVPProxy';

/** The best eight and those after them give red packets to everybody. */
export class ChampionshipRedPackets {
  /** Those that the player may still open. */
  redPacketInfo?: RedPacketInfo;

  constructor(private readonly championship: HighPVPModule) {}

  clear(): void {
    this.redPacketInfo = undefined;
  }

  get areGiven(): boolean {
    return (this.championship.currentStage() ?? 0) >= HighPVPStageType.Top8;
  }

  /** They come with `RedPacketsChanged`. */
  requestRedPackets(): void {
    if (this.areGiven) HighPVPProxy.Ins.getRedPackets();
  }

  onRedPackets(answer: RedPacketInfo): void {
    this.redPacketInfo = answer;
    this.championship.emit(HighPVPModuleEventType.RedPacketsChanged);
  }

  /** Seconds for which they can be opened; nothing without any, and while the evening's matches are on. */
  redPacketCountdown(): number | undefined {
    const now = TimeMgr.Ins.serverTime();
    if (!this.redPacketInfo?.packetIds?.length || (now > hourOfDay(LOCK) && now < hourOfDay(STAGE_END)))
      return undefined;
    const left = hourOfDay(LOCK) - now;
    return left < 0 ? left + DAY : left;
  }

  /** A packet has the id of the player who gives it. */
  claimRedPacket(roleId: number): void {
    HighPVPProxy.Ins.claimRedPacket({ roleId });
  }

  onRedPacketClaimed(roleId: number): void {
    const { redPacketInfo } = this;
    if (redPacketInfo) redPacketInfo.packetIds = redPacketInfo.packetIds?.filter(id => String(id) !== String(roleId));
    this.championship.emit(HighPVPModuleEventType.RedPacketsChanged);
  }
}
