import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { toast } from '../../core/open/toast';
import { ResPath } from '../../core/res/ResPath';
import { TimeMgr } from '../../core/time/TimeMgr';
import { field } from '../../engine/fields';
import type { Node } from '../../engine/Node';
import { escapeMarkup } from '../../engine/text/markup';
import type { HeadIconComponent } from '../../player/head/HeadIconComponent';
import type { ColorBtn } from '../../ui/common/button/ColorBtn';
import { BaseItem } from '../../ui/list/BaseItem';
import type { GameLabel } from '../../ui/widgets/GameLabel';
import type { GameSprite } from '../../ui/widgets/GameSprite';
import type { ImageRichText } from '../../ui/widgets/ImageRichText';
import { FriendPetModule } from './FriendPetModule';
import type { PetBroadcast } from './FriendPetMsg';
import { FriendPetProxy } from './FriendPetProxy';
import { identityText } from './identityTag';
import { PetIdentity } from './PetIdentity';
import { colorText, outlineText } from './petMarkup';
import { FriendPetInteractTable } from './servantTables';
import { storyText } from './storyText';

/** What a master and a servant have done, and who likes it. */
@RegisterClass('FriendPetBroadcastItem')
export class FriendPetBroadcastItem extends BaseItem<{ info: PetBroadcast }> {
  @field playerHead!: HeadIconComponent;
  @field itemName!: GameLabel;
  @field identityText!: GameLabel;
  @field timeTxt!: GameLabel;
  @field recordTxt!: ImageRichText;
  @field commendBtn!: ColorBtn;
  @field commendImg!: GameSprite;
  @field commendTImes!: GameLabel;
  @field gapNode!: Node;
  @field commendInfoGroup!: Node;
  @field commendTxt!: ImageRichText;

  override onLoad(): void {
    super.onLoad();
    this.commendBtn.on(TouchEventType.Click, this.onLike, this);
  }

  override onRefresh(): void {
    const { id, actor, dt, likeNum, interactId, content, names = [] } = this.data.info;
    const row = FriendPetInteractTable.get(interactId);
    this.playerHead.data = { base: actor };
    this.itemName.string = actor?.name ?? '';
    this.identityText.string = identityText[row?.kind === PetIdentity.Master ? PetIdentity.Master : PetIdentity.Pet];
    this.timeTxt.string = TimeMgr.Ins.formatDate(dt);
    this.recordTxt.string = storyText(row?.templateId ?? 0, content);
    this.commendImg.source = ResPath.uiPath(FriendPetModule.Ins.isLiked(id) ? 'icon/life_red' : 'icon/life_grey');
    this.commendTImes.string = String(likeNum);

    this.gapNode.active = this.commendInfoGroup.active = names.length > 0;
    const fans = outlineText(colorText(names.map(escapeMarkup).join('，'), 'fff4dc'), '4a2f1d', 2);
    this.commendTxt.string = fans + colorText(`等${likeNum}人赞了`, '784e4e');
  }

  private onLike(): void {
    const { id } = this.data.info;
    if (FriendPetModule.Ins.isLiked(id)) toast.show('已经点过赞了');
    else FriendPetProxy.Ins.like({ id }, [() => toast.show('点赞成功')]);
  }
}
