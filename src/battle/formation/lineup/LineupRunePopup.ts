import { RegisterClass } from '../../../core/base/RegisterClass';
import { attrsOfRune } from '../../../equip/rune/attrsOfRune';
import { byLevel, RuneChoicePopup } from '../../../equip/rune/RuneChoicePopup';
import { RuneModule } from '../../../equip/rune/RuneModule';
import type { RuneChoice } from '../../../equip/rune/RuneShowItem';
import { RuneType } from '../../../equip/rune/RuneType';
import type { Rune } from '../../../net/records/Rune';
import { sampleArgs } from '../../../ui/view/samples';
import { LineupModule } from './LineupModule';
import { LineupModuleEventType } from './LineupModuleEventType';
import { oneOfEach } from './oneOfEach';
import { sampleLineup } from './sampleLineup';

interface LineupRuneArgs {
  teamId: number;
  /** The player's own hero. */
  heroUuid: string;
  /** Of the slot. */
  pos: number;
}

/** The player chooses what a hero wears in a slot while it stands in a line-up. */
@RegisterClass('LineupRunePopup')
export class LineupRunePopup extends RuneChoicePopup<LineupRuneArgs> {
  protected override onShow(): void {
    super.onShow();
    this.listen(RuneModule.Ins, RuneType.Update, this.updateList);
    this.listen(LineupModule.Ins, LineupModuleEventType.LineupChanged, this.updateList);
    this.listen(LineupModule.Ins, LineupModuleEventType.LineupRunePicked, () => this.close());
  }

  /** What the hero wears stands first, whatever the filter says. */
  protected listRunes(): RuneChoice[] {
    const { teamId, heroUuid, pos } = this.args;
    const worn = RuneModule.Ins.getRune(LineupModule.Ins.runesOfSlot(teamId, heroUuid)[pos] ?? '');
    const free = oneOfEach(
      RuneModule.Ins.allRunes.filter(rune => this.isListed(rune)),
      rune => JSON.stringify([rune.code, attrsOfRune(rune)]),
      ({ uuid }) => LineupModule.Ins.freeRuneCount(teamId, uuid),
    );
    const choice = (runeData: Rune, num: number, isWorn: boolean): RuneChoice => ({
      runeData,
      num,
      isWorn,
      have: worn !== undefined,
      use() {
        LineupModule.Ins.setSlotRune(teamId, heroUuid, pos, isWorn ? '' : runeData.uuid);
        LineupModule.Ins.emit(LineupModuleEventType.LineupRunePicked);
      },
    });
    const others = free.sort(([a], [b]) => byLevel(a, b)).map(([rune, num]) => choice(rune, num, false));
    return worn ? [choice(worn, 1, true), ...others] : others;
  }
}

sampleArgs(LineupRunePopup, () => {
  const { teamId, mainUuid: heroUuid } = sampleLineup();
  return { teamId, heroUuid, pos: 10 };
});
