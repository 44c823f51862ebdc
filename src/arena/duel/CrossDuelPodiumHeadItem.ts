import { RegisterClass } from '../../core/base/RegisterClass';
import { NumFormat } from '../../core/text/NumFormat';
import { field } from '../../engine/fields';
import type { RankEntry } from '../../net/records/RankEntry';
import type { HeadIconComponent } from '../../player/head/HeadIconComponent';
import { BaseItem } from '../../ui/list/BaseItem';
import type { GameLabel } from '../../ui/widgets/GameLabel';

/** A place on the podium for layouts without room for a figure: the player's head. */
@RegisterClass('CrossDuelPodiumHeadItem')
export class CrossDuelPodiumHeadItem extends BaseItem<{ entry?: RankEntry }> {
  @field head!: HeadIconComponent;
  @field nameTxt!: GameLabel;
  @field power!: GameLabel;
  @field score!: GameLabel;

  override onRefresh(): void {
    const { entry } = this.data;
    const player = entry?.playerBaseInfo;
    for (const { node } of [this.head, this.power, this.score]) node.active = entry !== undefined;
    this.nameTxt.string = entry ? (player?.name ?? '') : '虚位以待';
    if (!entry) return;
    this.head.data = { base: player };
    this.power.string = NumFormat.formatNum(player?.power, '战力：');
    this.score.string = `积分：${entry.key}`;
  }
}
