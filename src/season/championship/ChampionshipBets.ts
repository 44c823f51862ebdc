import { toast } from '../../core/open/toast';
import { RedDotKey } from '../../data/RedDotKey';
import { RedDotMgr } from '../../ui/common/reddot/RedDotMgr';
import type { HighPVPModule } from './HighPVPModule';
import { HighPVPModuleEventType } from './HighPVPModuleEventType';
import type { BetAnswer } from './HighPVPMsg';
import { HighPVPProxy } from './HighPVPProxy';

/** The player bets on who wins this evening. */
export class ChampionshipBets {
  /** Known once it was asked for. */
  betAnswer?: BetAnswer;

  constructor(private readonly championship: HighPVPModule) {}

  clear(): void {
    this.betAnswer = undefined;
  }

  /** It comes with `BetInfoChanged`. */
  requestBetInfo(): void {
    HighPVPProxy.Ins.getBetInfo();
  }

  onBetInfo(answer: BetAnswer): void {
    this.betAnswer = answer;
    RedDotMgr.Ins.refreshDot(RedDotKey.HighPvpTeams);
    this.championship.emit(HighPVPModuleEventType.BetInfoChanged, answer);
  }

  /** `chip` is the whole stake on the match. */
  placeBet(bet: { uuid: string; roleId: number; chip: number }): void {
    HighPVPProxy.Ins.bet(bet);
  }

  onBet(): void {
    toast.show('下注成功');
    this.requestBetInfo();
  }

  /** The player has no stake on any match. */
  isBetLeft(): boolean {
    const info = this.betAnswer?.info;
    return (
      info !== undefined &&
      !info.bets
        ?.getValues(false)
        .toArray()
        .some(chips => chips > 0)
    );
  }
}
