import { RegisterClass } from '../../core/base/RegisterClass';
import type { Rune } from '../../net/records/Rune';
import { sampleArgs } from '../../ui/view/samples';
import { byLevel, RuneChoicePopup } from './RuneChoicePopup';
import { RuneModule } from './RuneModule';
import { RuneProxy } from './RuneProxy';
import type { RuneChoice } from './RuneShowItem';
import { RuneType } from './RuneType';
import { sampleRunes } from './sampleRunes';

interface RuneListArgs {
  /** What the hero wears in that slot. */
  runeData: Rune | null;
  pos: number;
  heroUUid: string;
}

/** The player chooses what a hero wears in a slot. */
@RegisterClass('RuneListPopup')
export class RuneListPopup extends RuneChoicePopup<RuneListArgs> {
  protected override onShow(): void {
    super.onShow();
    for (const type of [RuneType.Wear, RuneType.TakeOff]) this.listen(RuneModule.Ins, type, () => this.close());
    this.listen(RuneModule.Ins, RuneType.Update, this.onRunesChanged);
  }

  /** After a lost answer the hero may wear another rune there than when the window opened. */
  private onRunesChanged(): void {
    const { runeData, pos, heroUUid } = this.args;
    const worn = RuneModule.Ins.getWornRunes(heroUUid).slots.get(pos);
    if (worn?.uuid === runeData?.uuid) this.updateList();
    else this.close();
  }

  /** What the hero wears stands first, whatever the filter says. */
  protected listRunes(): RuneChoice[] {
    const { runeData, pos, heroUUid: heroUuid } = this.args;
    const fitting = RuneModule.Ins.allRunes.filter(rune => !rune.heroUuid && this.isListed(rune)).sort(byLevel);
    const listed = runeData ? [runeData, ...fitting] : fitting;
    return listed.map(rune => {
      const isWorn = rune === runeData;
      const request = { uuid: rune.uuid, heroUuid, pos };
      const use = () => (isWorn ? RuneProxy.Ins.takeOff(request) : RuneProxy.Ins.wear(request));
      return { runeData: rune, num: rune.num, isWorn, have: runeData !== null, use };
    });
  }
}

sampleArgs(RuneListPopup, () => {
  sampleRunes();
  const heroUUid = '401';
  const pos = 10;
  return { runeData: RuneModule.Ins.getWornRunes(heroUUid).slots.get(pos) ?? null, pos, heroUUid };
});
