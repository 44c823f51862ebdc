import { BaseComponent } from '../../core/base/BaseComponent';
import { RegisterClass } from '../../core/base/RegisterClass';
import type { Label } from '../../engine/components/Label';
import { field } from '../../engine/fields';
import type { GameSprite } from '../../ui/widgets/GameSprite';

interface RankEntry {
  icon: string;
  name: string;
  /** 0 stands outside. */
  rankNo?: number;
}

@RegisterClass('RankEntryItem')
export class RankEntryItem extends BaseComponent {
  @field icon?: GameSprite;
  @field lb_name?: Label;
  @field lb_rank?: Label;

  set data({ icon, name, rankNo }: RankEntry) {
    if (this.icon) this.icon.source = icon;
    if (this.lb_name) this.lb_name.string = name;
    if (this.lb_rank) this.lb_rank.string = rankNo ? `${rankNo}名` : '暂无';
  }
}
