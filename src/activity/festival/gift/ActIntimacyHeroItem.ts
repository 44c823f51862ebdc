import { RegisterClass } from '../../../core/base/RegisterClass';
import { EntityType } from '../../../data/EntityType';
import { Color } from '../../../engine/Color';
import type { Label } from '../../../engine/components/Label';
import { field } from '../../../engine/fields';
import type { Node } from '../../../engine/Node';
import { EntityFactory } from '../../../net/entity/EntityFactory';
import { RedDotMgr } from '../../../ui/common/reddot/RedDotMgr';
import { BaseItem } from '../../../ui/list/BaseItem';
import type { GameSprite } from '../../../ui/widgets/GameSprite';

interface HeroineTab {
  code: number;
  isSelected: boolean;
  /** A stage can be claimed. */
  isDue: boolean;
  onPick(): void;
}

const colors: Readonly<Record<number, string>> = {
  2: '#e7ec74',
  3: '#84cbe9',
  4: '#f788f0',
  5: '#f47a5e',
  6: '#ff6f77',
  7: '#fde963',
};

@RegisterClass('ActIntimacyHeroItem')
export class ActIntimacyHeroItem extends BaseItem<HeroineTab> {
  @field icon!: GameSprite;
  @field heroName!: Label;
  @field frame!: Node;

  override onRefresh(): void {
    const { code, isSelected, isDue } = this.data;
    const hero = EntityFactory.Ins.createByType(EntityType.Hero, code);
    this.icon.source = hero?.icon ?? '';
    this.heroName.string = hero?.name ?? '';
    this.heroName.node.color = Color.fromHex(colors[hero?.quality ?? 0] ?? '#ffffff');
    this.frame.active = isSelected;
    if (isDue) RedDotMgr.Ins.showSimpleDot(this.node, { x: -40, y: 40 }, 0.8);
    else RedDotMgr.Ins.hideSimpleDot(this.node);
  }

  override onTouch(): void {
    this.data.onPick();
  }
}
