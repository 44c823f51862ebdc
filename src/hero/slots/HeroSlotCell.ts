import { RegisterClass } from '../../core/base/RegisterClass';
import { EntityType } from '../../data/EntityType';
import { Color } from '../../engine/Color';
import type { Label } from '../../engine/components/Label';
import { field } from '../../engine/fields';
import type { Node } from '../../engine/Node';
import type { Tween } from '../../engine/tween';
import { EntityFactory } from '../../net/entity/EntityFactory';
import type { ItemIcon } from '../../ui/common/item/ItemIcon';
import { BaseItem } from '../../ui/list/BaseItem';
import type { GameSprite } from '../../ui/widgets/GameSprite';
import { NodeUtil } from '../../ui/widgets/NodeUtil';
import { HeroModule } from '../HeroModule';
import { isNextSlot, priceOf, type SlotData } from './slotPlaces';

const ENOUGH = Color.fromHex('#ffffff');
const TOO_FEW = Color.fromHex('#ff6062');
/** Seconds. */
const BLINK_TIME = 0.8;

/** A slot: with a hero, free for one, the next that can be opened, or a later one. */
@RegisterClass('HeroSlotCell')
export class HeroSlotCell extends BaseItem<SlotData> {
  @field icon!: ItemIcon;
  /** The hero stands in the team. */
  @field mark!: Node;
  @field lock!: GameSprite;
  @field add!: Node;
  @field label!: Label;
  @field cost!: Node;
  @field costIcon!: GameSprite;
  @field costNum!: Label;
  private blinking?: Tween<Node>;

  override onRefresh(): void {
    const { uuid, locked } = this.data;
    const hero = HeroModule.Ins.getHero(uuid);
    const isFree = !locked && !uuid;
    this.icon.data = uuid ? { kind: EntityType.Hero, code: hero?.code ?? 0, uuid } : undefined;
    this.mark.active = (hero?.pos ?? 0) > 0;
    this.lock.node.active = locked;
    NodeUtil.setGrey(this.lock.node, !isNextSlot(this.data));
    this.add.active = isFree;
    this.blink(isFree);
    this.label.string = uuid ? (HeroModule.Ins.heroName(hero?.code ?? 0) ?? '') : this.emptyText;
    this.showPrice();
  }

  override onDisable(): void {
    super.onDisable();
    this.blink(false);
  }

  private get emptyText(): string {
    if (!this.data.locked) return '可放入';
    return isNextSlot(this.data) ? '' : '未解锁'; // the next one has its price there
  }

  private showPrice(): void {
    const { unlockCost = [] } = priceOf(this.data) ?? {};
    const [first] = unlockCost;
    this.cost.active = first !== undefined;
    if (!first) return;
    const [kind, code, num] = first;
    this.costIcon.source = EntityFactory.Ins.createByType(kind, code)?.icon ?? '';
    this.costNum.string = `${num}`;
    this.costNum.node.color = EntityFactory.Ins.checkCost(unlockCost) ? ENOUGH : TOO_FEW;
  }

  private blink(isBlinking: boolean): void {
    this.blinking?.stop();
    this.blinking = isBlinking ? NodeUtil.blink(this.add, BLINK_TIME).start() : undefined;
    if (!isBlinking) this.add.opacity = 255;
  }
}
