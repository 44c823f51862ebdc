/*
 * Shows the server's clock and when each phase of the current round begins. Every second a refresh
 * reads the round, the phase and the time anew, and the window keeps none of them. A new phase or
 * round therefore appears with the next second, without an event of its own.
 */
import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { configOf } from '../../core/tables/configOf';
import { TimeMgr } from '../../core/time/TimeMgr';
import { GuildPopupBase } from '../../guild/GuildPopupBase';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { sampleArgs } from '../../ui/view/samples';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { GuildWarModule } from '../GuildWarModule';
import { sampleWar } from '../sampleWar';
import { scheduledPhases } from './scheduledPhases';

const lastRound = configOf('GuildWarRounds', 0);

const atServer = (time: number | undefined) => TimeMgr.Ins.formatZoned(time ?? 0, 'M月d日 hh:mm');

/** When the phases of this round begin, and which one runs now. */
@RegisterClass('GuildWarSchedulePopup')
export class GuildWarSchedulePopup extends GuildPopupBase {
  private readonly closeBtn = this.c('closeBtn', ColorBtn);
  private readonly dateTxt = this.c('dateTxt', GameLabel);
  private readonly timeTxt = this.c('timeTxt', GameLabel);
  /**
   * This array and the marks both follow scheduledPhases, so one index means the same phase in
   * either of them.
   */
  private readonly starts = scheduledPhases.map(phase => this.c(`start${phase}`, GameLabel));
  private readonly marks = scheduledPhases.map(phase => this.g(`now${phase}`));
  private readonly endName = this.c('endName', GameLabel);
  private readonly endTxt = this.c('endTxt', GameLabel);

  protected override onShow(): void {
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
    this.everySecond(() => this.refresh());
  }

  override refresh(): void {
    // Without a current round the defaults apply: round is undefined and the list is empty, so the
    // lookups below find nothing instead of throwing.
    const { currentRound: { round, sInfos = [] } = {} } = GuildWarModule.Ins;
    const now = TimeMgr.Ins.serverTime();
    const current = GuildWarModule.Ins.currentPhase()?.status;
    this.dateTxt.string = TimeMgr.Ins.formatDate(now);
    this.timeTxt.string = TimeMgr.Ins.formatZoned(now, 'hh:mm:ss');
    for (const [i, phase] of scheduledPhases.entries()) {
      // Found by status and not by place, so the rows don't depend on the order of sInfos.
      this.starts[i]!.string = atServer(sInfos.find(({ status }) => status === phase)?.startDt);
      // With no current phase this compares against undefined, and no row is marked.
      this.marks[i]!.active = phase === current;
    }
    // If there are 3 rounds, round 3 announces the end of the war, while rounds 1 and 2 announce
    // the next matching.
    this.endName.string = round === lastRound() ? '本届门派战结束' : '下一轮匹配阶段';
    // Takes the last entry, so this line does rely on sInfos being in order of time.
    this.endTxt.string = atServer(sInfos.at(-1)?.endDt);
  }
}

sampleArgs(GuildWarSchedulePopup, () => sampleWar());
