import { RegisterClass } from '../../core/base/RegisterClass';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { TouchEventType } from '../../core/events/TouchEventType';
import { NumFormat } from '../../core/text/NumFormat';
import { BattleResult } from '../../data/BattleEnum';
import { Color } from '../../engine/Color';
import { field } from '../../engine/fields';
import type { Node } from '../../engine/Node';
import type { GuildBanner } from '../../guild/GuildBanner';
import type { ColorBtn } from '../../ui/common/button/ColorBtn';
import { BaseItem } from '../../ui/list/BaseItem';
import { UIMgr } from '../../ui/view/UIMgr';
import type { GameLabel } from '../../ui/widgets/GameLabel';
import type { GameSprite } from '../../ui/widgets/GameSprite';
import { GuildWarPhase, PhaseColor } from '../GuildWarConst';
import { GuildWarModule } from '../GuildWarModule';
import { GuildWarModuleEventType } from '../GuildWarModuleEventType';
import type { SGuildScore, SMatch } from '../GuildWarMsg';
import type { LaneReportArgs } from '../windowArgs';
import { featOf } from './matchFeat';
import { resultSigns } from './resultSigns';

const { Match, Adjust, Lock, Battle, Account } = GuildWarPhase;
const { Win, Lose } = BattleResult;

export interface RoundMatchRowData {
  info: SMatch;
  round: number;
}

/** In the other phases the match is over. */
const stateTexts: Readonly<Partial<Record<GuildWarPhase, string>>> = {
  [Match]: '',
  [Adjust]: '布阵中',
  [Lock]: '锁阵中',
  [Battle]: '战斗中',
};

const GAIN = Color.fromNumber(0xff9f51);
const NO_GAIN = Color.fromNumber(0xcbcbcb);

/** Two guilds that meet in a round. `matchRow` makes its nodes. */
@RegisterClass('RoundMatchRow')
export class RoundMatchRow extends BaseItem<RoundMatchRowData> {
  @field stateLb!: GameLabel;
  @field scoreLb!: GameLabel;
  @field vs_img!: Node;
  @field reportBtn!: ColorBtn;
  @field byeMark!: Node;
  // Of the two sides.
  @field banners: GuildBanner[] = [];
  @field names: GameLabel[] = [];
  @field powers: GameLabel[] = [];
  @field points: GameLabel[] = [];
  @field signs: GameSprite[] = [];
  @field feats: Node[] = [];
  @field featIcons: GameSprite[] = [];
  @field featTexts: GameLabel[] = [];
  /** They ask for the best players. */
  @field mvpBtns: ColorBtn[] = [];

  override onEnable(): void {
    super.onEnable();
    this.listen(this.reportBtn, TouchEventType.Click, this.openReport);
    for (const [i, button] of this.mvpBtns.entries()) this.listen(button, TouchEventType.Click, () => this.askBest(i));
  }

  override onRefresh(): void {
    const { phase, sides } = this;
    const { battleResult, right } = this.data.info;
    const isOver = phase === undefined;
    this.stateLb.string = isOver ? '已结束' : stateTexts[phase]!;
    this.stateLb.node.color = Color.fromNumber(PhaseColor[phase ?? Account]!);
    this.scoreLb.string = sides.map(side => side?.score ?? 0).join('：');
    this.scoreLb.node.active = isOver;
    this.vs_img.active = !isOver;
    this.reportBtn.node.active = isOver;
    this.byeMark.active = !right;
    const signs = resultSigns(battleResult);
    for (const [i, side] of sides.entries()) {
      this.showGuild(i, side);
      const gain = side?.wScore ?? 0;
      this.points[i]!.string = isOver ? `+${gain}分` : '';
      this.points[i]!.node.color = gain ? GAIN : NO_GAIN;
      this.signs[i]!.source = isOver ? signs[i]! : '';
      this.mvpBtns[i]!.node.active = isOver && this.isOwn && side !== undefined;
      this.showFeat(i, isOver && battleResult === (i ? Lose : Win));
    }
  }

  private showGuild(i: number, side: SGuildScore | undefined): void {
    const guild = guildOf(side);
    this.banners[i]!.node.active = guild !== undefined;
    this.banners[i]!.show(guild);
    this.names[i]!.string = side ? (guild?.name ?? '') : '空';
    this.powers[i]!.string = guild ? `战力：${NumFormat.formatNum(guild.power)}` : '';
  }

  private showFeat(i: number, hasWon: boolean): void {
    const [winner, loser] = [this.sides[i], this.sides[1 - i]].map(guildOf);
    const feat = hasWon && winner && loser ? featOf(winner, loser, this.sides[i]!.score) : undefined;
    this.feats[i]!.active = feat !== undefined;
    if (!feat) return;
    this.featIcons[i]!.source = feat.icon;
    this.featTexts[i]!.string = feat.text;
    this.featTexts[i]!.node.color = Color.fromNumber(feat.color);
  }

  private get sides(): readonly [SGuildScore | undefined, SGuildScore | undefined] {
    const { left, right } = this.data.info;
    return [left, right];
  }

  private get isOwn(): boolean {
    return this.data.info === GuildWarModule.Ins.getMatch(this.data.round);
  }

  /** Nothing when the match is over. */
  private get phase(): GuildWarPhase | undefined {
    const war = GuildWarModule.Ins;
    const status = war.currentPhase()?.status;
    return this.data.round === war.currentRound?.round && status && status in stateTexts ? status : undefined;
  }

  // ---------------------------------------------------------------- buttons

  private openReport(): void {
    const { info, round } = this.data;
    const open = UIMgr.Ins.whileHere((args: LaneReportArgs) =>
      UIMgr.Ins.open('LaneReportPopup', ViewLayerType.Window, args),
    );
    GuildWarModule.Ins.requestMatchLanes(info.left!.guildId, round, ({ left, right, records = [] }) =>
      open({ records, left, right, round, live: false, showWaiting: true }),
    );
  }

  private askBest(i: number): void {
    const { guildId } = this.sides[i]!;
    const { round } = this.data;
    GuildWarModule.Ins.emit(GuildWarModuleEventType.ShowMvp, this.mvpBtns[i]!.node.toWorld(), { round, guildId });
  }
}

const guildOf = (side: SGuildScore | undefined) => side && GuildWarModule.Ins.getGuild(side.guildId);
