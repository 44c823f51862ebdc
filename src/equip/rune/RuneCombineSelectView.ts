import { RegisterClass } from '../../core/base/RegisterClass';
import { sampleArgs } from '../../ui/view/samples';
import { RuneModule } from './RuneModule';
import { type RunePickArgs, RunePickView } from './RunePickView';
import { RuneComposeInputType, type RuneInput, RuneTable } from './runeTables';
import { sampleRunes } from './sampleRunes';

interface MaterialArgs extends RunePickArgs {
  input: RuneInput;
  /** Runes that other places take, by code. */
  others: readonly number[];
}

/** The player chooses a material among runes of one colour and level. */
@RegisterClass('RuneCombineSelectView')
export class RuneCombineSelectView extends RunePickView<MaterialArgs> {
  protected readonly prefix = '可选择：';

  protected listOptions(): [number, number][] {
    const { others, input } = this.args;
    const [, [kind, level]] = input;
    const rows = RuneTable.store
      .getValues()
      .toArray()
      .filter(row => row.kind === kind && row.level === level);
    const left = (code: number) => RuneModule.Ins.freeCount(code) - others.filter(other => other === code).length;
    const options = rows.map(({ code }): [number, number] => [code, left(code)]);
    return options.filter(([, num]) => num > 0).sort(([a], [b]) => a - b);
  }
}

sampleArgs(RuneCombineSelectView, () => {
  sampleRunes();
  const input: RuneInput = [RuneComposeInputType.KindLevel, [1, 2, 1]];
  return { input, others: [], callback: () => {} };
});
