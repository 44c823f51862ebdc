import { RegisterClass } from '../core/base/RegisterClass';
import { SpiritKind } from '../fishing/FishingEnum';
import { EssenceGearModule } from '../fishing/gear/EssenceGearModule';
import type { WeeklySceneItem } from '../fishing/gear/WeeklySceneItem';
import type { EssenceKindGroupItem } from '../fishing/jar/EssenceKindGroupItem';
import { sampleFishing } from '../fishing/sampleFishing';
import { ProtoCodec } from '../net/message/ProtoCodec';
import { Fish } from '../net/records/Fish';
import { LayoutListView } from '../ui/list/LayoutListView';
import { View } from '../ui/view/View';

const scenes = [
  { code: 1, name: '忘川渡口', picture: 'river', weekDays: [1, 3, 5] },
  { code: 2, name: '彼岸花海', picture: 'flower', weekDays: [2, 4] },
  { code: 3, name: '望乡台', picture: 'tower', weekDays: [6, 0] },
];

/** Cells for spirits and places of the river that no window of the game has yet: `?view=SpiritGallery`. */
@RegisterClass('SpiritGallery')
export class SpiritGallery extends View {
  private readonly groups = this.c('groups', LayoutListView<EssenceKindGroupItem>);
  private readonly scenes = this.c('scenes', LayoutListView<WeeklySceneItem>);

  override refresh(): void {
    sampleFishing();
    this.groups.items = [SpiritKind.Small, SpiritKind.Middle].map(spiritKind => {
      const held = EssenceGearModule.Ins.spiritsOfKind(spiritKind).slice(0, 2);
      return { spiritKind, spirits: [...held, ProtoCodec.create(Fish, {})] };
    });
    this.scenes.items = scenes.map((cfg, i) => ({ cfg, open: i < 2, selected: i === 0 }));
  }
}
