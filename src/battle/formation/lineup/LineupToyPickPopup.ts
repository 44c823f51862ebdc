/*
 * Lists the treasures that are still free in one line-up, and gives each entry the hero and the
 * team that it is chosen for. The popup does not write the choice itself: it closes when
 * LineupModule tells that a treasure was picked. Until then the list is built anew whenever
 * treasures or line-ups change, since either can alter the free counts.
 */
import { RegisterClass } from '../../../core/base/RegisterClass';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { copyWith } from '../../../net/message/copyWith';
import type { ToyChoice, ToyChoiceItem } from '../../../treasure/ToyChoiceItem';
import { isPlain } from '../../../treasure/ToyCounts';
import { bestFirst } from '../../../treasure/ToyInfoPopup';
import { ToyModule } from '../../../treasure/ToyModule';
import { ToyModuleEventType } from '../../../treasure/ToyModuleEventType';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { ScrollListView } from '../../../ui/list/ScrollListView';
import { PopupView } from '../../../ui/view/PopupView';
import { sampleArgs } from '../../../ui/view/samples';
import { LineupModule } from './LineupModule';
import { LineupModuleEventType } from './LineupModuleEventType';
import { oneOfEach } from './oneOfEach';
import { sampleLineup } from './sampleLineup';

interface LineupToyArgs {
  teamId: number;
  /** The player's own hero. */
  heroUuid: string;
}

/** The player chooses the treasure that a hero wears while it stands in a line-up. */
@RegisterClass('LineupToyPickPopup')
export class LineupToyPickPopup extends PopupView<LineupToyArgs> {
  private readonly toys = this.c('toys', ScrollListView<ToyChoiceItem>);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);

  override onOpen(): void {
    this.toys.items = [];
  }

  override refresh(): void {
    const { teamId, heroUuid: targetHero } = this.args;
    // Plain treasures below level 2 are keyed by code and merge into one entry; the others are
    // keyed by uuid and stay apart. Two plain stacks of one code with 3 and 5 free give one entry
    // with 8, and an entry with none free drops out.
    const free = oneOfEach(
      ToyModule.Ins.allToys,
      toy => (isPlain(toy) && toy.level < 2 ? `${toy.code}` : toy.uuid),
      ({ uuid }) => LineupModule.Ins.freeToyCount(teamId, uuid),
    );
    // `num` becomes the count that is free in this line-up, in place of the size of the stack.
    const choices = free.map(([toy, num]): ToyChoice => {
      return { toyInfo: copyWith(toy, { num }), targetHero, teamId, isNotShowBaptize: true };
    });
    // The sort works in place, but on the array that `map` has just made.
    this.toys.updateItems(choices.sort((a, b) => bestFirst(a.toyInfo, b.toyInfo)));
  }

  protected override onShow(): void {
    this.listen(ToyModule.Ins, ToyModuleEventType.Changed, () => this.refresh());
    this.listen(LineupModule.Ins, LineupModuleEventType.LineupChanged, () => this.refresh());
    this.listen(LineupModule.Ins, LineupModuleEventType.LineupToyPicked, () => this.close());
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
  }
}

sampleArgs(LineupToyPickPopup, () => {
  const { teamId } = sampleLineup();
  return { teamId, heroUuid: '409' };
});
