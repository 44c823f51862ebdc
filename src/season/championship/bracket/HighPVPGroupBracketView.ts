import { RegisterClass } from '../../../core/base/RegisterClass';
import { RoleModule } from '../../../player/RoleModule';
import { ScrollListView } from '../../../ui/list/ScrollListView';
import { sampleArgs } from '../../../ui/view/samples';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { LongTabBar } from '../../../ui/widgets/LongTabBar';
import { HighPVPModule } from '../HighPVPModule';
import { sampleChampionship } from '../sampleChampionship';
import { BracketView } from './BracketView';
import { groupsOf, isInGroup } from './bracketSeats';
import type { HighPVPGroupBracketComp } from './HighPVPGroupBracketComp';

/** Seconds. */
const TURN_TIME = 0.15;

/** The knockout up to the best eight: a page for each of the eight who get there. */
@RegisterClass('HighPVPGroupBracketView')
export class HighPVPGroupBracketView extends BracketView {
  private readonly tabBar = this.c('tabBar', LongTabBar);
  private readonly stageTitle = this.c('stageTitle', GameLabel);
  private readonly pages = this.c('pages', ScrollListView<HighPVPGroupBracketComp>);
  /** To which the player has turned. Before, it is the player's own. */
  private page?: number;

  protected override onInit(): void {
    this.tabBar.onSelect = page => {
      this.page = page;
      this.pages.scrollToIndex(page, TURN_TIME);
    };
    this.pages.addClickHandler((_, page) => {
      this.page = page;
      this.tabBar.select(page, false);
    });
  }

  override onOpen(): void {
    this.page = undefined;
  }

  /** While the matches come anew, the old ones stay. */
  override refresh(): void {
    if (HighPVPModule.Ins.matches.scheduleStages() || !this.pages.items.length) this.draw();
  }

  protected draw(): void {
    const groups = groupsOf(HighPVPModule.Ins.matches.scheduleStages() ?? []);
    const own = groups.findIndex(group => isInGroup(group, RoleModule.Ins.info?.roleId ?? 0));
    const page = this.page ?? Math.max(0, own);
    this.stageTitle.string = HighPVPModule.Ins.stageName() ?? '';
    this.tabBar.selectedIndex = page;
    this.tabBar.setData(groups.map((_, i) => ({ text: `组${i + 1}`, icon: i === own ? 'ui/common/star_1' : '' })));
    this.pages.updateItems(groups.map(matches => ({ matches })));
    this.pages.scrollToIndex(page);
  }
}

sampleArgs(HighPVPGroupBracketView, () => void sampleChampionship());
