import { RegisterClass } from '../../core/base/RegisterClass';
import { sampleArgs } from '../../ui/view/samples';
import { RuneModule } from './RuneModule';
import { type RunePickArgs, RunePickView } from './RunePickView';
import { RuneComposeTable } from './runeTables';
import { sampleRunes } from './sampleRunes';

/** The player chooses what they want to make, also when they can't now. */
@RegisterClass('RuneCombineTargetView')
export class RuneCombineTargetView extends RunePickView<RunePickArgs> {
  protected readonly prefix = '可合成：';

  protected listOptions(): [number, number][] {
    const codes = RuneComposeTable.store.getKeys().map(Number);
    return codes.map(code => [code, RuneModule.Ins.combineCount(code)]);
  }
}

sampleArgs(RuneCombineTargetView, () => {
  sampleRunes();
  return { callback: () => {} };
});
