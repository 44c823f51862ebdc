import { RegisterClass } from '../../../core/base/RegisterClass';
import { ResPath } from '../../../core/res/ResPath';
import { SkillTable } from '../../../data/tables/SkillTable';
import type { Label } from '../../../engine/components/Label';
import { field } from '../../../engine/fields';
import type { PointLike } from '../../../engine/math';
import type { Node } from '../../../engine/Node';
import { stopTweens, tween } from '../../../engine/tween';
import { BaseItem } from '../../../ui/list/BaseItem';
import type { GameSprite } from '../../../ui/widgets/GameSprite';
import type { CanyonBuff } from '../CanyonMsg';

/** Seconds. */
const FLIGHT = 0.5;
const GROWTH = 0.2;
/** A card that comes or goes. */
const GONE = { scaleX: 0, scaleY: 0, angle: -90, opacity: 100 };

/** A talent, as a card. */
@RegisterClass('CanyonBuffItem')
export class CanyonBuffItem extends BaseItem<{ info: CanyonBuff; selected: boolean }> {
  @field bg!: GameSprite;
  @field glow!: Node;
  @field icon!: GameSprite;
  @field nameLabel!: Label;
  @field descLabel!: Label;

  override get selected(): boolean {
    return this.glow.active;
  }

  override set selected(selected: boolean) {
    if (selected === this.selected) return;
    this.glow.active = selected;
    const scale = selected ? 1.05 : 1;
    tween(this.node).to(GROWTH, { scaleX: scale, scaleY: scale }, { easing: 'circOut' }).start();
  }

  override onRefresh(): void {
    const row = SkillTable.get(this.data.info.id);
    if (!row) return;
    const { name, desc, icon, level } = row;
    this.nameLabel.string = name;
    this.descLabel.string = desc;
    this.icon.source = ResPath.iconPath(icon);
    this.bg.source = ResPath.uiPath(`invasion/talent_card_${level === 1 || level === 2 ? level : 3}`);
  }

  override onDisable(): void {
    super.onDisable();
    stopTweens(this.node);
  }

  // ---------------------------------------------------------------- an offer

  /** Below the others, too small to be seen. */
  reset(): void {
    stopTweens(this.node);
    this.glow.active = false;
    Object.assign(this.node, { ...GONE, x: 0, y: -310 });
  }

  flyIn(place: PointLike, delay: number, onEnd: () => void): void {
    const there = { ...place, scaleX: 1, scaleY: 1, angle: 0, opacity: 255 };
    tween(this.node).delay(delay).to(FLIGHT, there, { easing: 'circOut' }).call(onEnd).start();
  }

  /** The team has the talent from now on. */
  flyTo(place: PointLike, onEnd: () => void): void {
    stopTweens(this.node);
    const { x, y } = this.node.parent!.toLocal(place);
    tween(this.node)
      .to(FLIGHT, { ...GONE, x, y })
      .call(onEnd)
      .start();
  }
}
