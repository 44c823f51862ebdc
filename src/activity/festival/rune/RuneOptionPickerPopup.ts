import { RegisterClass } from '../../../core/base/RegisterClass';
import { listOf } from '../../../core/base/readJson';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { toast } from '../../../core/open/toast';
import { EntityType } from '../../../data/EntityType';
import type { RuneAttrItem, RuneAttrRow } from '../../../equip/rune/RuneAttrItem';
import { RuneModule } from '../../../equip/rune/RuneModule';
import { RuneType } from '../../../equip/rune/RuneType';
import { RuneComposeTable, RuneTable } from '../../../equip/rune/runeTables';
import type { AttrRow, HeroAttrItemComponent } from '../../../ui/common/attr/HeroAttrItemComponent';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { ItemIcon } from '../../../ui/common/item/ItemIcon';
import { LayoutListView } from '../../../ui/list/LayoutListView';
import { PopupView } from '../../../ui/view/PopupView';
import { sampleArgs } from '../../../ui/view/samples';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { RuneSwapModule } from './RuneSwapModule';

const NONE = -1;

interface RuneOptionArgs {
  /** Of the rune that is to be made. */
  runeCode: number;
}

/** The best runes have an attribute that the player chooses: without it, the rune isn't chosen either. */
@RegisterClass('RuneOptionPickerPopup')
export class RuneOptionPickerPopup extends PopupView<RuneOptionArgs> {
  private readonly icon = this.c('icon', ItemIcon);
  private readonly runeName = this.c('runeName', GameLabel);
  private readonly attrs = this.c('attrs', LayoutListView<HeroAttrItemComponent>);
  private readonly options = this.c('options', LayoutListView<RuneAttrItem>);
  private readonly confirmBtn = this.c('confirmBtn', ColorBtn);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);
  private option = NONE;
  private isConfirmed = false;

  override onOpen(): void {
    this.option = NONE;
    this.isConfirmed = false;
    RuneModule.Ins.emit(RuneType.ComposeOpened);
  }

  protected override onShow(): void {
    this.listen(this.confirmBtn, TouchEventType.Click, this.confirm);
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
    this.untilHidden(() => {
      if (!this.isConfirmed) RuneSwapModule.Ins.choose(0);
    });
  }

  override refresh(): void {
    const { runeCode: code } = this.args;
    this.icon.data = { kind: EntityType.Rune, code, num: 1 };
    this.runeName.string = RuneTable.get(code)?.name ?? '';
    this.attrs.items = listOf(RuneTable.get(code)?.attrs).map(toRow);
    this.options.items = listOf(RuneComposeTable.get(code)?.customAttrs).map(
      ([id, ...attr]): RuneAttrRow => ({ ...toRow(attr), id, selected: id === this.option, onClick: this.select }),
    );
  }

  private readonly select = (id: number): void => {
    this.option = id;
    this.refresh();
  };

  private confirm(): void {
    if (this.option === NONE) {
      toast.show('请选择一条自选属性');
      return;
    }
    this.isConfirmed = true;
    this.close();
    RuneSwapModule.Ins.choose(this.args.runeCode, this.option);
  }
}

const toRow = ([kind, value]: readonly [number, number]): AttrRow => ({
  kind,
  value,
  valuePrefix: '+',
  toFixed: 2,
});

sampleArgs(RuneOptionPickerPopup, () => ({ runeCode: 100000012 }));
