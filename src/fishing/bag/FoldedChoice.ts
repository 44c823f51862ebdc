import { ListViewEnum } from '../../core/enums/ListViewEnum';
import { TouchEventType } from '../../core/events/TouchEventType';
import { LayoutListView } from '../../ui/list/LayoutListView';
import { NodePanel } from '../../ui/view/NodePanel';
import { DoubleTap } from '../../ui/widgets/DoubleTap';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { ScaleButton } from '../../ui/widgets/ScaleButton';
import type { ListOption, OptionListItem } from '../OptionListItem';

export interface Choice extends ListOption {
  value: number;
}

/** One of several values, chosen from a list that folds out below its button. */
export class FoldedChoice extends NodePanel {
  value = 0;
  /** The player has opened the list, or chosen from it. */
  onTouched?: () => void;
  /** By the player. */
  onChosen?: () => void;
  private readonly label = this.c('choiceText', GameLabel);
  private readonly button = this.c('choiceBtn', ScaleButton);
  private readonly list = this.c('choices', LayoutListView<OptionListItem<Choice>>);
  private options: readonly Choice[] = [];

  protected override onShow(): void {
    this.listen(this.button, TouchEventType.Click, () => {
      DoubleTap.Ins.noteTurn();
      const isOpen = this.list.node.active;
      this.onTouched?.();
      this.list.node.active = !isOpen;
    });
    this.listen(this.list.node, ListViewEnum.ItemSelected, (index: number) => {
      this.choose(this.options[index]!);
      this.onTouched?.();
      this.onChosen?.();
    });
  }

  /** The first one where nothing was chosen yet. */
  begin(options: readonly Choice[], value?: number): void {
    this.options = options;
    this.list.items = options;
    this.choose(options.find(option => option.value === value) ?? options[0]!);
    this.fold();
  }

  fold(): void {
    this.list.node.active = false;
  }

  private choose({ value, text }: Choice): void {
    this.value = value;
    this.label.string = text;
  }
}
