import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { ResPath } from '../../core/res/ResPath';
import { MiniGameKind } from '../../data/MiniGameKind';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { ScrollListView } from '../../ui/list/ScrollListView';
import { PopupView } from '../../ui/view/PopupView';
import { sampleArgs } from '../../ui/view/samples';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { MiniGameEventType } from './MiniGameEventType';
import { hallRowOf } from './MiniGameHallTable';
import { type MiniGameLevelItem, MiniGameLevelStatus } from './MiniGameLevelItem';
import { levelsOf } from './MiniGameLevelTable';
import { MiniGameModule } from './MiniGameModule';
import { sampleRecords } from './sampleRecords';

/** The levels of a game in the hall. */
@RegisterClass('MiniGameLevelPopup')
export class MiniGameLevelPopup extends PopupView<MiniGameKind> {
  private readonly title = this.c('title', GameLabel);
  private readonly picture = this.c('picture', GameSprite);
  private readonly currentLevel = this.c('currentLevel', GameLabel);
  private readonly list = this.c('list', ScrollListView<MiniGameLevelItem>);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);

  override onOpen(): void {
    this.showNext();
  }

  override refresh(): void {
    const { title, picture } = hallRowOf(this.args);
    const levels = levelsOf(this.args);
    const best = MiniGameModule.Ins.getBestLevel(this.args);
    this.title.string = title;
    this.picture.source = ResPath.uiPath(`minigame/${picture}`);
    this.currentLevel.string = `当前关卡:${Math.min(best + 1, levels.length)}关`;
    this.list.updateItems(levels.map(row => ({ row, status: statusOf(row.level, best) })));
  }

  protected override onShow(): void {
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
    this.listen(MiniGameModule.Ins, MiniGameEventType.RecordsChanged, () => {
      this.refresh();
      this.showNext();
    });
  }

  /** The first level that the player has not passed. */
  private showNext(): void {
    const last = levelsOf(this.args).length - 1;
    this.list.scrollToIndex(Math.max(0, Math.min(MiniGameModule.Ins.getBestLevel(this.args), last)));
  }
}

function statusOf(level: number, best: number): MiniGameLevelStatus {
  if (level <= best) return MiniGameLevelStatus.Passed;
  return level === best + 1 ? MiniGameLevelStatus.CanPlay : MiniGameLevelStatus.Locked;
}

sampleArgs(MiniGameLevelPopup, () => {
  sampleRecords();
  return MiniGameKind.Line;
});
