import { RiskModule } from '../../adventure/RiskModule';
import { StageInfo } from '../../adventure/RiskMsg';
import { BagModule } from '../../bag/BagModule';
import { ProtoCodec } from '../../net/message/ProtoCodec';
import { Rune } from '../../net/records/Rune';
import { RuneModule } from './RuneModule';
import { isSlotOpen } from './runeSlots';
import { RuneComposeTable, RuneSlotTable, RuneTable } from './runeTables';

/** Half of the slots are open then. */
const STAGE = 24;
const EMPTY = 3;

/** For previews: some of each rune, and that hero wears others in all open slots but the first ones. */
export function sampleRunes(heroUuid = '401'): void {
  const stage = ProtoCodec.create(StageInfo, { stage: STAGE, wave: 1, record: STAGE });
  if (!RiskModule.Ins.stageInfo) RiskModule.Ins.setStageInfo(stage);
  BagModule.Ins.setAll([{ code: 30000136, num: 35 }]);
  const rows = RuneTable.store.getValues().toArray();
  const free = rows.map(({ code, level }, i) => ({ uuid: `${code}`, code, level, num: (i * 5) % 7 }));
  const slots = RuneSlotTable.store.getValues().toArray();
  const open = slots.filter(({ pos }) => isSlotOpen(pos));
  const worn = open.slice(EMPTY).map(({ pos, kind }, i) => {
    const { code, level } = rows.filter(row => row.kind === kind)[(i * 2 + 5) % 6]!;
    const [[, attr = 0, value = 0] = []] = RuneComposeTable.get(code)?.customAttrs ?? [];
    return { uuid: `worn${pos}`, code, level, num: 1, heroUuid, pos, extraAttrs: attr ? { [attr]: value } : {} };
  });
  RuneModule.Ins.onRuneList([...free, ...worn].map(rune => ProtoCodec.create(Rune, rune)));
}
