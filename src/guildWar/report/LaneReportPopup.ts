/*
 * Shows how a match has gone on the chosen lane. Opening starts at the top lane, and a tab changes
 * the lane and refreshes. A refresh keeps the fights whose time has come, turns them into rows,
 * and fits the list around the lane's result and the strip of waiting fighters. The result appears
 * only after the lane's last fight, so it isn't given away early. The chosen lane is the shared
 * state, and it has to be set before a refresh.
 */
import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { toast } from '../../core/open/toast';
import { TimeMgr } from '../../core/time/TimeMgr';
import { GuildPopupBase } from '../../guild/GuildPopupBase';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { ScrollListView } from '../../ui/list/ScrollListView';
import { sampleArgs } from '../../ui/view/samples';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { TabBar } from '../../ui/widgets/TabBar';
import { GuildWarPhase, LaneType, lanes } from '../GuildWarConst';
import { GuildWarModule } from '../GuildWarModule';
import type { SFight, SWarSide } from '../GuildWarMsg';
import { isOwnFighter } from '../ownFighter';
import { laneTexts } from '../popups/laneTexts';
import { sampleWar } from '../sampleWar';
import type { LaneReportArgs } from '../windowArgs';
import type { FightRecordRow, FightRowData } from './FightRecordRow';
import { LaneResultRow } from './LaneResultRow';

/** Heights of the list, and how far down it reaches when nobody is said to wait. */
const BELOW_RESULT = 521;
/**
 * From -371 a height of 728 reaches up to 357, the upper edge of the result box. The shorter 521
 * ends at 150, just below that box.
 */
const ALONE = 728;
const BOTTOM = -371;
const FOOT = 96;

/** The fights of a match, lane by lane. The server tells all of them in advance; each is shown once its time has come. */
@RegisterClass('LaneReportPopup')
export class LaneReportPopup extends GuildPopupBase<LaneReportArgs> {
  private readonly closeBtn = this.c('closeBtn', ColorBtn);
  private readonly tabs = this.c('lanes', TabBar);
  private readonly result = this.c('laneResult', LaneResultRow);
  private readonly list = this.c('fights', ScrollListView<FightRecordRow>);
  private readonly waiting = this.g('waiting');
  private readonly leftWaiting = this.c('leftWaiting', GameLabel);
  private readonly rightWaiting = this.c('rightWaiting', GameLabel);
  private lane = LaneType.Top;

  protected override onInit(): void {
    this.tabs.onSelect = lane => {
      // Tapping the open lane again does nothing, so the list keeps its scroll position.
      if (lane !== this.lane) this.showLane(lane);
    };
    this.tabs.setData(lanes.map(lane => ({ index: lane, text: `${laneTexts[lane]}战况` })));
  }

  override onOpen(): void {
    // Set before the tab is selected, so a callback for Top would find no change of lane.
    this.lane = LaneType.Top;
    this.tabs.select(this.lane, false);
    this.list.scrollToIndex(0);
  }

  protected override onShow(): void {
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
  }

  private showLane(lane: LaneType): void {
    this.lane = lane;
    this.refresh();
    this.list.scrollToIndex(0);
  }

  /** What has been fought by now, the latest fight first. */
  override refresh(): void {
    const { records, left, right, showWaiting } = this.args;
    const lane = records.find(({ index }) => index === this.lane);
    const fights = lane?.records ?? [];
    // The comparison is made with the server's time when refresh runs; a fight whose time comes
    // later appears with the next refresh.
    const fought = fights.filter(({ time }) => time <= TimeMgr.Ins.serverTime()).map(fight => this.rowOf(fight));
    // With 3 of 5 fights shown the lane is still open. A lane entry without fights counts as
    // decided at once, but a lane missing from the records doesn't.
    const isDecided = lane !== undefined && fought.length === fights.length;
    // Puts the latest on top provided the records come in order of time, as nothing is sorted
    // here. The reversal makes a copy.
    this.list.updateItems(fought.toReversed());
    // Without the strip the list moves down by 96 and grows by as much, so its upper edge stays:
    // -467 plus 824 is still 357.
    const foot = showWaiting ? 0 : FOOT;
    this.list.node.y = BOTTOM - foot;
    this.list.node.height = (isDecided ? BELOW_RESULT : ALONE) + foot;
    this.result.node.active = isDecided;
    if (isDecided) this.result.data = { lane, left: left?.guild, right: right?.guild };
    this.showWaiting(fought);
  }

  /** The guild on the left has its fighters there, whoever has attacked. */
  private rowOf(fight: SFight): FightRowData {
    const { left: self, right: enemy } = this.args;
    const { attackerId, defenderId } = fight;
    // Swaps only if the defender is known to be one's own and the attacker isn't. If neither can
    // be told, the attacker stays on the left.
    const isMirrored = !isOwnFighter(attackerId, { self, enemy }) && isOwnFighter(defenderId, { self, enemy });
    return { fight, isMirrored };
  }

  private showWaiting(fought: readonly FightRowData[]): void {
    const { left, right, live, showWaiting } = this.args;
    this.waiting.active = showWaiting;
    // In a live match everybody who has fought is taken off the line-up, once each: 8 in the lane
    // and 3 different fighters leave 5. Otherwise the counts sent with the side are used, where
    // lane 1 has index 0.
    const counts = [left, right].map((side, i) =>
      live ? this.standing(side) - fightersOf(fought, i === 0).size : (side?.waitCounts?.[this.lane - 1] ?? 0),
    );
    // More fighters than the line-up holds means that the line-up is out of date. The popup closes
    // before a negative number is written.
    if (showWaiting && counts.some(count => count < 0)) {
      toast.show('阵容信息已过期，请重新打开');
      this.close();
      return;
    }
    [this.leftWaiting.string, this.rightWaiting.string] = counts.map(count => `待战队伍\n（${count}人）`) as [
      string,
      string,
    ];
  }

  private standing(side: SWarSide | undefined): number {
    return side?.routes?.find(({ index }) => index === this.lane)?.units?.length ?? 0;
  }
}

/** Each only once. */
const fightersOf = (rows: readonly FightRowData[], isLeft: boolean) =>
  new Set(rows.map(({ fight, isMirrored }) => (isLeft === isMirrored ? fight.defenderId : fight.attackerId)));

sampleArgs(LaneReportPopup, () => {
  // Has to run first, since the results and both sides are read from the module afterwards.
  sampleWar({ phase: GuildWarPhase.Battle });
  const { laneResults: records, self: left, enemy: right } = GuildWarModule.Ins;
  return { records, left, right, round: 2, live: true, showWaiting: true };
});
