import { TouchEventType } from '../../core/events/TouchEventType';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { ScrollListView } from '../../ui/list/ScrollListView';
import { PopupView } from '../../ui/view/PopupView';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { TabBar } from '../../ui/widgets/TabBar';
import type { TabRecord } from '../../ui/widgets/TabItem';
import type { RuneChoice, RuneShowItem } from './RuneShowItem';
import { RuneSlotTable, RuneTable } from './runeTables';
import { levelTabs, passes } from './runeTabs';

/** The player chooses a rune for a slot, among those of all levels or of one. */
export abstract class RuneChoicePopup<Args extends { pos: number }> extends PopupView<Args> {
  private readonly list = this.c('runes', ScrollListView<RuneShowItem>);
  private readonly tabs = this.c('levelTabs', TabBar);
  private readonly levelTitle = this.c('levelTitle', GameLabel);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);

  protected override onInit(): void {
    this.tabs.onSelect = (_, tab) => this.showLevel(tab!);
  }

  override onOpen(): void {
    const tabs = levelTabs();
    this.tabs.selectedIndex = 0;
    this.tabs.setData(tabs);
    this.showLevel(tabs[0]!);
  }

  protected override onShow(): void {
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
  }

  private showLevel({ text = '' }: TabRecord): void {
    this.levelTitle.string = text;
    this.list.items = this.listRunes();
  }

  protected updateList(): void {
    this.list.updateItems(this.listRunes());
  }

  /** It is of the colour that the slot takes, and of the level that the player wants to see. */
  protected isListed({ code }: { code: number }): boolean {
    const { kind, level } = RuneTable.get(code)!;
    return kind === RuneSlotTable.get(this.args.pos)?.kind && passes(this.tabs.selectedIndex, level);
  }

  protected abstract listRunes(): RuneChoice[];
}

/** The best ones first. */
export const byLevel = (a: { code: number }, b: { code: number }): number =>
  RuneTable.get(b.code)!.level - RuneTable.get(a.code)!.level;
