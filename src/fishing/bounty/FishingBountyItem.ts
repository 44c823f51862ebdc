import { TaskCondition } from '../../bag/task/TaskEnum';
import { TaskModule } from '../../bag/task/TaskModule';
import type { TaskVo } from '../../bag/task/TaskVo';
import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { toast } from '../../core/open/toast';
import { ResPath } from '../../core/res/ResPath';
import { BtnColor } from '../../data/BtnColor';
import { EntityType } from '../../data/EntityType';
import { field } from '../../engine/fields';
import type { Node } from '../../engine/Node';
import { EntityFactory } from '../../net/entity/EntityFactory';
import type { ColorBtn } from '../../ui/common/button/ColorBtn';
import type { ItemIcon } from '../../ui/common/item/ItemIcon';
import { BaseItem } from '../../ui/list/BaseItem';
import type { LayoutListView } from '../../ui/list/LayoutListView';
import type { GameLabel } from '../../ui/widgets/GameLabel';
import type { GameSprite } from '../../ui/widgets/GameSprite';
import type { ScaleButton } from '../../ui/widgets/ScaleButton';
import { SpiritTable } from '../fishingTables';
import { askOtherOrder } from './askOtherOrder';

/** Someone's order, as a poster with a picture of what is wanted. */
@RegisterClass('FishingBountyItem')
export class FishingBountyItem extends BaseItem<TaskVo> {
  @field nameLabel!: GameLabel;
  @field lb_desc!: GameLabel;
  @field progressLabel!: GameLabel;
  @field wanted!: ItemIcon;
  @field claimBtn!: ColorBtn;
  @field claimDot!: Node;
  @field refreshBtn!: ScaleButton;
  @field stars: GameSprite[] = [];
  @field rewards!: LayoutListView<ItemIcon>;

  override onEnable(): void {
    super.onEnable();
    this.listen(this.claimBtn, TouchEventType.Click, this.claim);
    this.listen(this.refreshBtn, TouchEventType.Click, () => askOtherOrder(this.data));
  }

  override onRefresh(): void {
    const { config, key, target, claimed, isClaimable } = this.data;
    const { name = '', desc, star, rewards } = config;
    this.nameLabel.string = name;
    this.lb_desc.string = desc;
    this.progressLabel.string = `${key}/${target}`;
    this.wanted.loader = EntityFactory.Ins.create({ kind: EntityType.Fish, code: wantedSpirit(this.data), num: 0 });
    this.rewards.items = rewards?.entites.toArray() ?? [];
    this.stars.forEach((each, i) => {
      each.source = ResPath.commonPath(i < (star || 1) ? 'star_gold' : 'star_grey');
    });
    this.claimBtn.color = isClaimable ? BtnColor.CLAIM : BtnColor.GRAY;
    this.claimBtn.string = claimed ? '已领取' : '领 取';
    this.claimDot.active = isClaimable;
  }

  private claim(): void {
    const { kind, code, claimed, isClaimable } = this.data;
    if (isClaimable) TaskModule.Ins.claim(kind, code);
    else toast.show(claimed ? '已领取' : '任务尚未完成');
  }
}

/** Where any of a kind will do, the first one stands for it. */
function wantedSpirit({ config: { condType, target } }: TaskVo): number {
  const wanted = target.get(1) ?? 0;
  if (condType === TaskCondition.SubmitFish) return wanted;
  return SpiritTable.store.find(({ kind }) => kind === wanted)?.code ?? 0;
}
