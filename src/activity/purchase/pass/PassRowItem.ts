import type { Thing } from '../../../bag/item/ItemTable';
import { RegisterClass } from '../../../core/base/RegisterClass';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { ResPath } from '../../../core/res/ResPath';
import { GoodsState } from '../../../data/GoodsState';
import type { Label } from '../../../engine/components/Label';
import { Mask } from '../../../engine/components/Mask';
import { field } from '../../../engine/fields';
import type { Node } from '../../../engine/Node';
import { EntityConfigUtil } from '../../../net/entity/EntityConfigUtil';
import type { ColorBtn } from '../../../ui/common/button/ColorBtn';
import type { EffectIconData, EffectIconItem } from '../../../ui/common/item/EffectIconItem';
import { BaseItem } from '../../../ui/list/BaseItem';
import type { LayoutListView } from '../../../ui/list/LayoutListView';
import type { GameSprite } from '../../../ui/widgets/GameSprite';
import { isDue, type PassRow } from './passes';

export interface PassRowData extends PassRow {
  claim?(row: PassRow): void;
}

const GLOW = ResPath.spinePath('prize_light/idle');
const GOT = ResPath.commonPath('got');

/** From one icon to the next. */
export const ICON_STEP = 88;

/** A level of a pass: what it gives to everybody on the left, and what the pass adds on the right. */
@RegisterClass('PassRowItem')
export class PassRowItem extends BaseItem<PassRowData> {
  @field bg!: GameSprite;
  /** Some passes have no free things. */
  @field freeList?: LayoutListView<EffectIconItem>;
  @field lb_id!: Label;
  @field paidList!: LayoutListView<EffectIconItem>;
  @field btn_get!: ColorBtn;
  @field notYet!: Node;

  override onEnable(): void {
    super.onEnable();
    this.listen(this.btn_get, TouchEventType.Click, () => this.data.claim?.(this.data));
  }

  override onRefresh(): void {
    const { id, free, paid, freeState, paidState, isMilestone, shines, claim } = this.data;
    this.bg.source = ResPath.commonPath(isMilestone ? 'row_gold' : 'row');
    this.lb_id.string = String(id);
    const freeIcons = free.map(thing => iconOf(thing, freeState));
    if (this.freeList) showIcons(this.freeList, freeIcons);
    const paidIcons = paid.map((thing, i) => iconOf(thing, paidState, shines?.[i]));
    showIcons(this.paidList, paidIcons);
    this.btn_get.node.active = claim !== undefined && isDue(this.data);
    this.notYet.active = freeState === GoodsState.UNFINISHED;
  }
}

const iconOf = (thing: Thing, state: GoodsState, shines = false): EffectIconData => ({
  vo: EntityConfigUtil.toEntityRecords([thing])[0]!,
  effect: state === GoodsState.CANGET || (shines && state !== GoodsState.RECEIVED) ? GLOW : '',
  choseSource: GOT,
  chosen: state === GoodsState.RECEIVED,
  setGrey: state === GoodsState.RECEIVED,
  lock: state === GoodsState.NeedRecharge,
});

/** When there is no room for all of them, the player drags them. */
function showIcons(list: LayoutListView<EffectIconItem>, icons: readonly EffectIconData[]): void {
  const isLong = icons.length * ICON_STEP > list.node.width;
  list.items = icons;
  list.scrollView!.enabled = isLong;
  list.scrollView!.scrollToLeft();
  list.content!.node.parent!.getComponent(Mask)!.enabled = isLong; // what shines would lose its edge
}
