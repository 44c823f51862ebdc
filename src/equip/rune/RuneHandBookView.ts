import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { ScrollListView } from '../../ui/list/ScrollListView';
import { PopupView } from '../../ui/view/PopupView';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { TabBar } from '../../ui/widgets/TabBar';
import type { RuneHandBookItemComp } from './RuneHandBookItemComp';
import { RuneTable } from './runeTables';
import { colorTabs, levelTabs, passes } from './runeTabs';

/** All runes that there are. */
@RegisterClass('RuneHandBookView')
export class RuneHandBookView extends PopupView {
  private readonly list = this.c('runes', ScrollListView<RuneHandBookItemComp>);
  private readonly levels = this.c('levelTabs', TabBar);
  private readonly levelTitle = this.c('levelTitle', GameLabel);
  private readonly colors = this.c('colorTabs', TabBar);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);

  protected override onInit(): void {
    this.levels.onSelect = () => this.showRunes();
    this.colors.onSelect = () => this.showRunes();
  }

  override onOpen(): void {
    this.levels.selectedIndex = this.colors.selectedIndex = 0;
    this.levels.setData(levelTabs());
    this.colors.setData(colorTabs());
    this.showRunes();
  }

  protected override onShow(): void {
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
  }

  private showRunes(): void {
    const { selectedIndex: level, data } = this.levels;
    this.levelTitle.string = data[level]!.text!;
    const rows = RuneTable.store.getValues().toArray();
    const shown = rows.filter(row => passes(level, row.level) && passes(this.colors.selectedIndex, row.kind));
    shown.sort((a, b) => b.level - a.level || a.kind - b.kind);
    this.list.items = shown.map(runeData => ({ runeData }));
  }
}
