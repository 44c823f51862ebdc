import { BagModule } from '../bag/BagModule';
import { ItemTable } from '../bag/item/ItemTable';
import { ViewLayerType } from '../core/enums/ViewLayerType';
import { TouchEventType } from '../core/events/TouchEventType';
import { ResPath } from '../core/res/ResPath';
import { QualityFrame } from '../data/Quality';
import { dotWhileShown } from '../ui/common/reddot/dotWhileShown';
import { NodePanel } from '../ui/view/NodePanel';
import { UIMgr } from '../ui/view/UIMgr';
import { GameLabel } from '../ui/widgets/GameLabel';
import { GameSprite } from '../ui/widgets/GameSprite';
import { ScaleButton } from '../ui/widgets/ScaleButton';
import { TackleKind } from './FishingEnum';
import { FishingModule } from './FishingModule';
import { FishingModuleEventType } from './FishingModuleEventType';
import { tackleDots } from './fishingDots';
import { TackleSlotItem } from './TackleSlotItem';

/** In the order of the slots. */
const kinds = [TackleKind.Rod, TackleKind.Hook, TackleKind.Line, TackleKind.Float];

/** What the player fishes with: the tackle, and the bait in use. */
export class FishingGear extends NodePanel {
  private readonly slots = kinds.map((_, i) => this.c(`tackle${i}`, TackleSlotItem));
  private readonly baitFrame = this.c('baitFrame', GameSprite);
  private readonly baitIcon = this.c('baitIcon', GameSprite);
  private readonly baitNum = this.c('baitNum', GameLabel);

  protected override onShow(): void {
    this.listen(FishingModule.Ins, FishingModuleEventType.TacklesChanged, this.refresh);
    this.listen(FishingModule.Ins, FishingModuleEventType.BaitCountChanged, this.refresh);
    for (const [i, kind] of kinds.entries()) {
      const { node } = this.slots[i]!;
      this.listen(node.getComponent(ScaleButton)!, TouchEventType.Click, () => {
        if (!FishingModule.Ins.tackle.of(kind)) return;
        UIMgr.Ins.open('FishingEquipUpgradeView', ViewLayerType.Window, { kind });
      });
      dotWhileShown(this, tackleDots[kind], node);
    }
  }

  override refresh(): void {
    const { info, freeBait, tackle } = FishingModule.Ins;
    for (const [i, kind] of kinds.entries()) this.slots[i]!.data = tackle.of(kind)?.code ?? 0;
    const bait = info?.bait ?? freeBait;
    const { icon = '', quality = 0 } = ItemTable.get(bait) ?? {};
    this.baitFrame.source = QualityFrame[quality] ?? '';
    this.baitIcon.source = ResPath.iconPath(icon);
    this.baitNum.string = bait === freeBait ? '无限' : `x${BagModule.Ins.itemCount(bait)}`;
  }
}
