import { NumFormat } from '../../core/text/NumFormat';
import { Color } from '../../engine/Color';
import { field } from '../../engine/fields';
import type { PlayerBrief } from '../../net/records/PlayerBrief';
import { seenAgo } from '../../player/card/playerLines';
import type { HeadIconComponent } from '../../player/head/HeadIconComponent';
import { BaseItem } from '../../ui/list/BaseItem';
import type { GameLabel } from '../../ui/widgets/GameLabel';

const HERE = Color.fromHex('#414e1b');
const AWAY = Color.fromHex('#74736a');

interface Person {
  player?: PlayerBrief | undefined;
}

/** A row about a player, with what one can do there. `personRow` makes its nodes. */
export abstract class GuildPersonItem<Data extends Person> extends BaseItem<Data> {
  @field headIcon!: HeadIconComponent;
  @field nameLb!: GameLabel;
  @field powerLb!: GameLabel;
  @field onlineLb!: GameLabel;
  /** Whoever has been away longer was there "so many days ago". */
  protected readonly mostDays?: number;

  override onRefresh(): void {
    const { player } = this.data;
    this.headIcon.data = { base: player };
    this.nameLb.string = player?.name ?? '';
    this.powerLb.string = NumFormat.formatNum(player?.power);
    this.onlineLb.string = player ? seenAgo(player, this.mostDays) : '';
    this.onlineLb.node.color = this.onlineLb.string === '在线' ? HERE : AWAY;
  }
}
