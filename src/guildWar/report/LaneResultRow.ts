/*
 * Shows the end of a lane with a title, a sentence and the banners of both guilds. The result is
 * told from the view of the guild on the left. A missing guild on the right means a round without
 * an opponent, which changes the title, the sentence, the name and the mark in place of the
 * banner.
 */
import { RegisterClass } from '../../core/base/RegisterClass';
import { BattleResult } from '../../data/BattleEnum';
import type { RichText } from '../../engine/components/RichText';
import { field } from '../../engine/fields';
import type { Node } from '../../engine/Node';
import { escapeMarkup } from '../../engine/text/markup';
import type { GuildBanner } from '../../guild/GuildBanner';
import type { GuildBrief } from '../../net/records/GuildBrief';
import { RichTag, RichTextBuilder } from '../../ui/common/text/RichTextBuilder';
import { BaseItem } from '../../ui/list/BaseItem';
import { GOLD } from '../../ui/prefabs/colors';
import type { GameLabel } from '../../ui/widgets/GameLabel';
import type { SLaneResult } from '../GuildWarMsg';
import { laneTexts } from '../popups/laneTexts';

const { Win, Lose, Draw } = BattleResult;

interface LaneResultRowData {
  lane: SLaneResult;
  left: GuildBrief | undefined;
  /** Nobody in a round without an opponent. */
  right: GuildBrief | undefined;
}

const outcomes: Readonly<Record<BattleResult, string>> = { [Win]: '获胜', [Lose]: '失败', [Draw]: '平局' };

const BREAK = RichTextBuilder.getBr();

/** How a lane has ended. */
@RegisterClass('LaneResultRow')
export class LaneResultRow extends BaseItem<LaneResultRowData> {
  @field titleLb!: GameLabel;
  @field sentence!: RichText;
  /** Of the two sides. */
  @field banners: GuildBanner[] = [];
  @field names: GameLabel[] = [];
  @field byeMark!: Node;

  override onRefresh(): void {
    const { lane, left, right } = this.data;
    // Without an opponent the lane's own result is ignored and the title says 平局.
    const result = right ? lane.battleResult : Draw;
    this.titleLb.string = laneTexts[lane.index] + (outcomes[result] ?? '');
    this.sentence.string = this.sentenceFor(result);
    for (const [i, guild] of [left, right].entries()) {
      this.banners[i]!.node.active = guild !== undefined;
      this.banners[i]!.show(guild);
      this.names[i]!.string = guild?.name ?? '';
    }
    this.byeMark.active = !right;
    // Has to follow the loop, which would empty this name again.
    if (!right) this.names[1]!.string = '轮空';
  }

  private sentenceFor(result: BattleResult): string {
    const { lane, left, right } = this.data;
    const text = laneTexts[lane.index];
    // Must be asked before the draw, because a round without an opponent comes in as Draw too.
    if (!right) return `${nameOf(left)}本轮轮空${BREAK}静候下一位对手`;
    if (result === Draw) return '双方势均力敌，未分胜负';
    // Win means that the left guild has won, so the right one lost the lane.
    const [loser, winner] = result === Win ? [right, left] : [left, right];
    return `${nameOf(loser)}${text}失守${BREAK}${nameOf(winner)}攻占${text}`;
  }
}

/**
 * Names are escaped before they are coloured, otherwise signs in a name could be read as markup.
 */
const nameOf = (guild: GuildBrief | undefined) =>
  RichTextBuilder.wrap(RichTag.Color, escapeMarkup(guild?.name ?? ''), GOLD);
