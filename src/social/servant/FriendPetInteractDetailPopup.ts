import { RegisterClass } from '../../core/base/RegisterClass';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { RewardParser } from '../../net/entity/RewardParser';
import { ProtoCodec } from '../../net/message/ProtoCodec';
import { SReward } from '../../net/records/SReward';
import { PopupView } from '../../ui/view/PopupView';
import { sampleArgs } from '../../ui/view/samples';
import { UIMgr } from '../../ui/view/UIMgr';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { ImageRichText } from '../../ui/widgets/ImageRichText';
import { PetIdentity } from './PetIdentity';
import { formatText, wrapText } from './petMarkup';
import { FriendPetInteractTable } from './servantTables';

interface InteractDetailArgs {
  /** In `FriendPetInteractTable`. */
  id: number;
  identity: PetIdentity;
  masterName: string;
  petName: string;
  /** The player has it already. */
  reward?: SReward;
}

/** What the player and a servant have done together. After it comes what it has brought. */
@RegisterClass('FriendPetInteractDetailPopup')
export class FriendPetInteractDetailPopup extends PopupView<InteractDetailArgs> {
  private readonly interactImg = this.c('interactImg', GameSprite);
  private readonly interactTips = this.c('interactTips', ImageRichText);

  override refresh(): void {
    const { id, identity, masterName, petName } = this.args;
    const row = FriendPetInteractTable.get(id);
    const text = identity === PetIdentity.Master ? row?.masterText : row?.petText;
    const look = { textColor: 'ffe7b3', outlineColor: '4f1c14', outlineWidth: 3 };
    this.interactImg.source = row ? `friendPet/ui/interactImg/${row.img}` : '';
    this.interactTips.string = wrapText(formatText(text ?? '', { masterName, petName }, look), 26);
  }

  override close(destroy?: unknown): void {
    super.close(destroy);
    const rewards = RewardParser.Ins.entitiesIn(this.args.reward);
    if (rewards?.length) UIMgr.Ins.open('RewardPopup', ViewLayerType.Window, { rewards });
  }
}

sampleArgs(FriendPetInteractDetailPopup, () => ({
  id: 1,
  identity: PetIdentity.Master,
  masterName: '云中客',
  petName: '墨竹书生',
  reward: ProtoCodec.create(SReward, {}),
}));
