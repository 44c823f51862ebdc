import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { toast } from '../../core/open/toast';
import { LayoutListView } from '../../ui/list/LayoutListView';
import { ScrollListView } from '../../ui/list/ScrollListView';
import { sampleArgs } from '../../ui/view/samples';
import { View } from '../../ui/view/View';
import { DoubleTap } from '../../ui/widgets/DoubleTap';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { ProgressBarEx } from '../../ui/widgets/ProgressBarEx';
import { ScaleButton } from '../../ui/widgets/ScaleButton';
import { FishingModule } from '../FishingModule';
import { FishingModuleEventType } from '../FishingModuleEventType';
import { FishingIslandTable } from '../fishingTables';
import type { Chapter, HandBookChapterItem } from './HandBookChapterItem';
import type { HandBookSetItem } from './HandBookSetItem';
import { sampleHandbook } from './sampleHandbook';

/** 万妖魂簿: a book with a page for each island, and on it the sets of spirits that can be caught there. */
@RegisterClass('FishingHandBookDetailView')
export class FishingHandBookDetailView extends View {
  override isFullScreen = true;
  private readonly picture = this.c('islet', GameSprite);
  private readonly nameLabel = this.c('lb_name', GameLabel);
  private readonly progress = this.c('progress', ProgressBarEx);
  private readonly sets = this.c('sets', ScrollListView<HandBookSetItem>);
  private readonly contentsBtn = this.c('contentsBtn', ScaleButton);
  private readonly contentsDot = this.g('contentsDot');
  /** The contents, and what lies below them: a tap there folds them up. */
  private readonly contents = this.g('contents');
  private readonly chapters = this.c('chapters', LayoutListView<HandBookChapterItem>);
  private readonly nextBtn = this.c('nextBtn', ScaleButton);
  private readonly closeBtn = this.c('closeBtn', ScaleButton);
  private island = 0;

  override onOpen(): void {
    const { info, handbook } = FishingModule.Ins;
    const known = [...handbook.setsByIsland.keys()];
    this.turnTo([info?.sceneId ?? 0, 0].find(island => known.includes(island)) ?? known[0] ?? 0);
  }

  protected override onShow(): void {
    const fishing = FishingModule.Ins;
    this.listen(fishing, FishingModuleEventType.InfoChanged, this.refresh);
    this.listen(fishing, FishingModuleEventType.MasterLevelChanged, this.refresh);
    this.listen(fishing, FishingModuleEventType.HandbookChanged, this.refresh);
    this.listen(fishing, FishingModuleEventType.HandbookSeen, this.refresh);
    this.listen(fishing, FishingModuleEventType.SetActivated, () => toast.show('激活成功'));
    this.listen(fishing, FishingModuleEventType.IslandSelected, (_, [{ island }]: [Chapter]) => this.choose(island));
    this.listen(this.contentsBtn, TouchEventType.Click, () => {
      DoubleTap.Ins.noteTurn();
      this.contents.active = !this.contents.active;
    });
    this.listen(this.contents, 'touch-end', () => {
      this.contents.active = false;
    });
    this.listen(this.nextBtn, TouchEventType.Click, () => this.choose(this.island + 1));
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
  }

  protected override onClose(): void {
    FishingModule.Ins.handbook.markAllSeen();
  }

  private choose(island: number): void {
    if (island === this.island) this.contents.active = false;
    else {
      this.turnTo(island);
      this.refresh();
    }
  }

  /** Begins at the top of the page. */
  private turnTo(island: number): void {
    this.island = island;
    this.contents.active = false;
    this.sets.items = FishingModule.Ins.handbook.setsOf(island);
  }

  override refresh(): void {
    const { island } = this;
    const { handbook } = FishingModule.Ins;
    const { curValue, maxValue } = handbook.islandProgress(island);
    this.picture.source = FishingIslandTable.get(island)?.icon ?? '';
    this.nameLabel.string = handbook.setsOf(island)[0]?.islandName ?? '';
    this.progress.init(curValue, maxValue);
    this.sets.updateItems([...handbook.setsOf(island)]);
    this.chapters.items = [...handbook.setsByIsland].map(([id, [set]]) => {
      return { island: id, name: set?.islandName ?? '', isShown: id === island };
    });
    this.contentsDot.active = handbook.hasActivatable;
    this.nextBtn.node.active = handbook.setsByIsland.has(island + 1);
  }
}

sampleArgs(FishingHandBookDetailView, () => void sampleHandbook());
