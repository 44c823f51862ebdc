import { BagModule } from '../../../bag/BagModule';
import { RuneModule } from '../../../equip/rune/RuneModule';
import { sampleRunes } from '../../../equip/rune/sampleRunes';
import type { ActArgs } from '../../view/ActWindow';
import { sampleAct } from '../../view/sampleAct';
import { RuneSwapModule } from './RuneSwapModule';

/** A rune is put in, and is to become another one. */
export function sampleSwapArgs(actId: number, config: object): ActArgs {
  sampleRunes();
  BagModule.Ins.setAll([660, 661, 662, 663, 664].map(id => ({ code: 30000000 + id, num: 50 })));
  RuneSwapModule.Ins.putIn(RuneModule.Ins.allRunes.find(({ code }) => code === 100000002)!.uuid);
  RuneSwapModule.Ins.choose(100000019);
  return sampleAct(actId, config, {});
}
