import { TouchEventType } from '../../core/events/TouchEventType';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { ScrollListView } from '../../ui/list/ScrollListView';
import { PopupView } from '../../ui/view/PopupView';
import type { RuneCombineSelectItem, RuneOption } from './RuneCombineSelectItem';

export interface RunePickArgs {
  callback(code: number): void;
}

/** The player chooses a rune. */
export abstract class RunePickView<Args extends RunePickArgs> extends PopupView<Args> {
  private readonly list = this.c('options', ScrollListView<RuneCombineSelectItem>);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);
  protected abstract readonly prefix: string;

  /** How many of each there are. */
  protected abstract listOptions(): [code: number, num: number][];

  override refresh(): void {
    const { prefix } = this;
    const onClick = (code: number) => {
      this.close();
      this.args.callback(code);
    };
    this.list.items = this.listOptions().map(([code, num]): RuneOption => ({ code, num, prefix, onClick }));
  }

  protected override onShow(): void {
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
  }
}
