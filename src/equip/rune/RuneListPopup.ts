import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import type { Rune } from '../../net/records/Rune';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { ScrollListView } from '../../ui/list/ScrollListView';
import { PopupView } from '../../ui/view/PopupView';
import { sampleArgs } from '../../ui/view/samples';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { TabBar } from '../../ui/widgets/TabBar';
import type { TabRecord } from '../../ui/widgets/TabItem';
import { RuneModule } from './RuneModule';
import type { RuneChoice, RuneShowItem } from './RuneShowItem';
import { RuneType } from './RuneType';
import { type RuneRow, RuneSlotTable, RuneTable } from './runeTables';
import { levelTabs, passes } from './runeTabs';
import { sampleRunes } from './sampleRunes';

interface RuneListArgs {
  /** What the hero wears in that slot. */
  runeData: Rune | null;
  pos: number;
  heroUUid: string;
}

/** The player chooses what a hero wears in a slot. */
@RegisterClass('RuneListPopup')
export class RuneListPopup extends PopupView<RuneListArgs> {
  protected readonly list = this.c('runes', ScrollListView<RuneShowItem>);
  protected readonly tabs = this.c('levelTabs', TabBar);
  protected readonly levelTitle = this.c('levelTitle', GameLabel);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);

  protected override onInit(): void {
    this.tabs.onSelect = (_, tab) => this.showLevel(tab!);
  }

  override onOpen(): void {
    const tabs = this.levelTabs();
    this.tabs.selectedIndex = 0;
    this.tabs.setData(tabs);
    this.showLevel(tabs[0]!);
  }

  protected override onShow(): void {
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
    for (const type of [RuneType.Wear, RuneType.TakeOff]) this.listen(RuneModule.Ins, type, () => this.close());
    this.listen(RuneModule.Ins, RuneType.Update, this.onRunesChanged);
  }

  /** After a lost answer the hero may wear another rune there than when the window opened. */
  private onRunesChanged(): void {
    const { runeData, pos, heroUUid } = this.args;
    const worn = RuneModule.Ins.getWornRunes(heroUUid).slots.get(pos);
    if (worn?.uuid === runeData?.uuid) this.list.updateItems(this.listRunes());
    else this.close();
  }

  private showLevel({ text = '' }: TabRecord): void {
    this.levelTitle.string = text;
    this.list.items = this.listRunes();
  }

  protected levelTabs(): TabRecord[] {
    return levelTabs();
  }

  protected passesLevel({ level }: RuneRow): boolean {
    return passes(this.tabs.selectedIndex, level);
  }

  /** What the hero wears stands first, whatever the filter says. */
  protected listRunes(): RuneChoice[] {
    const { runeData, pos, heroUUid } = this.args;
    const kind = RuneSlotTable.get(pos)?.kind;
    const fitting = RuneModule.Ins.allRunes.filter(({ heroUuid, code }) => {
      const row = RuneTable.get(code)!;
      return !heroUuid && row.kind === kind && this.passesLevel(row);
    });
    const levelOf = ({ code }: Rune) => RuneTable.get(code)!.level;
    fitting.sort((a, b) => levelOf(b) - levelOf(a));
    const listed = runeData ? [runeData, ...fitting] : fitting;
    return listed.map(rune => ({ runeData: rune, heroUUid, pos, have: runeData !== null }));
  }
}

sampleArgs(RuneListPopup, () => {
  sampleRunes();
  const heroUUid = '401';
  const pos = 10;
  return { runeData: RuneModule.Ins.getWornRunes(heroUUid).slots.get(pos) ?? null, pos, heroUUid };
});
