/*
 * Shows the guild's division, the phase of the war, a countdown and the conditions for taking
 * part. A refresh notes the current phase in warPhase and draws everything; warStanding decides
 * from the status which texts, dates and button apply. In between, a tick each second redraws only
 * the countdown and compares the module's phase with the noted one. When the status differs, it
 * notes the new phase and requests the war's data, and the other texts wait for the next refresh,
 * such as InfoLoaded brings.
 */
import { RegisterClass } from '../../core/base/RegisterClass';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { TouchEventType } from '../../core/events/TouchEventType';
import { toast } from '../../core/open/toast';
import { NumeralFormat } from '../../core/text/NumeralFormat';
import { TimeMgr } from '../../core/time/TimeMgr';
import { FeatureId } from '../../data/FeatureId';
import { RedDotKey } from '../../data/RedDotKey';
import { Color } from '../../engine/Color';
import { GuildModule } from '../../guild/GuildModule';
import { GuildModuleEventType } from '../../guild/GuildModuleEventType';
import { GuildPopupBase } from '../../guild/GuildPopupBase';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { dotWhileShown } from '../../ui/common/reddot/dotWhileShown';
import { sampleArgs } from '../../ui/view/samples';
import { UIMgr } from '../../ui/view/UIMgr';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { GuildWarPhase, PhaseText } from '../GuildWarConst';
import { GuildWarModule } from '../GuildWarModule';
import { GuildWarModuleEventType } from '../GuildWarModuleEventType';
import type { SPhase } from '../GuildWarMsg';
import { openWarRanking } from '../openWarRanking';
import { sampleWar } from '../sampleWar';
import { warConditions } from './warConditions';
import { warStanding } from './warStanding';

const { Close, Division } = GuildWarPhase;

const OPEN = Color.fromHex('#ffe690');
const NOT_OPEN = Color.fromHex('#b0b1b1');

/** Of the plate below a phase, and below the longer line about the next war. */
const SHORT = 357;
const LONG = 557;

/** The division of the player's guild, or what the guild still needs to get into one. */
@RegisterClass('GuildWarZonePopup')
export class GuildWarZonePopup extends GuildPopupBase {
  private readonly closeBtn = this.c('closeBtn', ColorBtn);
  private readonly helpBtn = this.c('helpBtn', ColorBtn);
  private readonly zoneTxt = this.c('zoneTxt', GameLabel);
  private readonly stateTxt = this.c('stateTxt', GameLabel);
  private readonly plate = this.g('di_01');
  private readonly phaseTxt = this.c('phaseTxt', GameLabel);
  private readonly dateTxt = this.c('dateTxt', GameLabel);
  private readonly countdownCaption = this.c('countdownCaption', GameLabel);
  private readonly countdownTxt = this.c('countdownTxt', GameLabel);
  private readonly conditions = this.g('conditions');
  /**
   * Entry 0 is condition1. These labels and the ticks are filled by index, so warConditions may
   * yield three entries at most.
   */
  private readonly conditionTxts = [1, 2, 3].map(i => this.c(`condition${i}`, GameLabel));
  private readonly ticks = [1, 2, 3].map(i => this.g(`tick${i}`));
  private readonly noCondition = this.g('noCondition');
  private readonly conditionBtn = this.c('conditionBtn', ColorBtn);
  private readonly rankBtn = this.c('rankBtn', ColorBtn);
  /** In force, as far as the window has noticed. */
  private warPhase?: SPhase | undefined;

  protected override onShow(): void {
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
    this.listen(this.helpBtn, TouchEventType.Click, () =>
      UIMgr.Ins.open('HelpPopup', ViewLayerType.Tooltip, { helpId: FeatureId.GuildWar }),
    );
    this.listen(this.conditionBtn, TouchEventType.Click, () => {
      // Worked out at the click, so the hint fits the phase noted last and not the one at opening.
      const { hint } = warStanding(this.warPhase?.status);
      if (hint) toast.show(hint);
    });
    this.listen(this.rankBtn, TouchEventType.Click, () => {
      // Relies on the order of the values in GuildWarPhase: up to and including Division there is
      // only a toast. A missing phase counts as Close and so gets the toast too.
      if ((this.warPhase?.status ?? Close) <= Division) toast.show('赛区尚未匹配');
      else openWarRanking();
    });
    this.listen(GuildWarModule.Ins, GuildWarModuleEventType.InfoLoaded, () => this.refresh());
    this.listen(GuildModule.Ins, GuildModuleEventType.MembersChanged, () => this.refresh());
    this.listen(GuildModule.Ins, GuildModuleEventType.GuildInfoChanged, () => this.refresh());
    dotWhileShown(this, RedDotKey.GuildWarEntry, this.conditionBtn.node, { x: 95, y: 40 });
    // Only the light part runs each second; a full refresh is left to the events above.
    this.everySecond(() => this.tick());
  }

  override refresh(): void {
    const war = GuildWarModule.Ins;
    // An id of 0 means that there is no division, which also covers the time before warInfo has
    // come.
    const { id = 0 } = war.warInfo ?? {};
    const isOpen = war.isWarOpen();
    // Has to come before showPhase and showConditions, since both read the noted phase.
    this.warPhase = war.currentPhase();
    this.zoneTxt.string = id ? `第${NumeralFormat.toChineseNumeral(id)}赛区` : '暂无赛区';
    this.stateTxt.string = isOpen ? '已开始' : '未开始';
    this.stateTxt.node.color = isOpen ? OPEN : NOT_OPEN;
    this.showPhase();
    this.showConditions();
    this.showCountdown();
  }

  private showPhase(): void {
    const { warPhase: phase } = this;
    const status = phase?.status ?? Close;
    const { isIn } = warStanding(status);
    const round = GuildWarModule.Ins.currentRound?.round ?? 1;
    // The round is named only in phases after Division. In round 2, for example, the countdown's
    // caption then begins with 第二轮.
    const ofRound = status > Division ? `第${NumeralFormat.toChineseNumeral(round)}轮` : '';
    this.plate.width = isIn ? SHORT : LONG;
    this.phaseTxt.string = isIn ? `${PhaseText[status]}：` : '下届门派战开启日期：';
    this.countdownCaption.string = isIn ? `${ofRound}${PhaseText[status]}倒计时：` : '距下届门派战开启：';
    // While isIn holds, this is the day on which the running phase began, otherwise the day of the
    // next war.
    this.dateTxt.string = TimeMgr.Ins.formatZoned((isIn ? phase?.startDt : nextWarDt()) ?? 0, 'M月d日');
  }

  private showConditions(): void {
    const { button } = warStanding(this.warPhase?.status);
    // The conditions and the button belong together: both appear only if the standing offers a
    // button.
    this.conditions.active = this.conditionBtn.node.active = button !== undefined;
    this.noCondition.active = !button;
    if (button) this.conditionBtn.setData(button);
    // Written even while the conditions are hidden, so they are up to date whenever they appear.
    for (const [i, { text, isMet }] of warConditions().entries()) {
      this.conditionTxts[i]!.string = text;
      this.ticks[i]!.opacity = isMet ? 255 : 0;
    }
  }

  /** When a phase begins, the server tells anew where the guild stands. */
  private tick(): void {
    // Read anew from the module, because the noted phase is the older side of the comparison.
    const phase = GuildWarModule.Ins.currentPhase();
    this.showCountdown();
    // Without a phase the noted one stays. A phase with the same status asks for nothing, even if
    // its times have changed.
    if (!phase || phase.status === this.warPhase?.status) return;
    // Noted before the answer comes; otherwise each further tick would see the same difference and
    // send another request.
    this.warPhase = phase;
    GuildWarModule.Ins.requestWar();
  }

  private showCountdown(): void {
    // Taken from the module and not from warPhase, so the countdown turns to a new phase in the
    // very tick that discovers it.
    const phase = GuildWarModule.Ins.currentPhase();
    const end = warStanding(phase?.status).isIn ? phase?.endDt : nextWarDt();
    // Held at 0 once the end has passed: an end of 100 at time 103 gives 0 and not -3. Without an
    // end the text is empty.
    this.countdownTxt.string = end ? TimeMgr.Ins.formatHMS(Math.max(0, end - TimeMgr.Ins.serverTime())) : '';
  }
}

/** After a war comes the next one. */
function nextWarDt(): number | undefined {
  const { warInfo } = GuildWarModule.Ins;
  // While a war is open, its end serves as the date of the next one; before that, its start does.
  // Without warInfo the result is undefined, and the callers have to cope with it.
  return GuildWarModule.Ins.isWarOpen() ? warInfo?.endDt : warInfo?.startDt;
}

sampleArgs(GuildWarZonePopup, () => {
  sampleWar();
  const startDt = TimeMgr.Ins.serverTime() - 600;
  // Set after the sample war, so that this round is the one that counts. The phase began 600 ago
  // and lasts 7200, which leaves 6600 until its end.
  GuildWarModule.Ins.setRounds([{ round: 1, sInfos: [{ status: Close, startDt, endDt: startDt + 7200 }] }]);
  return undefined;
});
