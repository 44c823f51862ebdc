import { gearPort } from '../../bag/gearPort';
import { listOf } from '../../core/base/readJson';
import { RuneModule } from './RuneModule';
import { RuneProxy } from './RuneProxy';
import { RuneType } from './RuneType';
import { RuneTable } from './runeTables';

// What the bag needs of runes.

gearPort.runes = () => RuneModule.Ins.allRunes;
gearPort.runeAttrs = code => listOf(RuneTable.get(code)?.attrs);
gearPort.takeOffRune = ({ uuid, heroUuid, pos }) => RuneProxy.Ins.takeOff({ uuid, heroUuid, pos });
gearPort.watchRunes = bag => {
  for (const type of [RuneType.Update, RuneType.TakeOff]) bag.listen(RuneModule.Ins, type, () => bag.refresh());
};
