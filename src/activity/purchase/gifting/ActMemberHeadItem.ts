import { RegisterClass } from '../../../core/base/RegisterClass';
import { avatarPath } from '../../../core/res/avatar';
import { field } from '../../../engine/fields';
import { BaseItem } from '../../../ui/list/BaseItem';
import type { GameSprite } from '../../../ui/widgets/GameSprite';
import type { MemberHead } from './groupBuy';

/** Somebody who takes part. */
@RegisterClass('ActMemberHeadItem')
export class ActMemberHeadItem extends BaseItem<{ head: MemberHead }> {
  @field headImage!: GameSprite;

  override onRefresh(): void {
    this.headImage.source = avatarPath(this.data.head.avatar);
  }
}
