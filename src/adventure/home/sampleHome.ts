import { ActModule } from '../../activity/ActModule';
import { ActRecord } from '../../activity/ActMsg';
import { sampleField } from '../../battle/view/sampleField';
import { FunctionOpenTable } from '../../core/tables/FunctionOpenTable';
import { TimeMgr } from '../../core/time/TimeMgr';
import { BattleType } from '../../data/BattleType';
import { RedDotKey } from '../../data/RedDotKey';
import { ProtoCodec } from '../../net/message/ProtoCodec';
import { samplePlayer } from '../../player/samplePlayer';
import { RedDotMgr } from '../../ui/common/reddot/RedDotMgr';
import { dressBattle, usualLook } from '../battle/dressBattle';
import { playerFigure } from '../battle/playerFigure';
import { RiskModule } from '../RiskModule';
import { HangupInfo, StageInfo } from '../RiskMsg';

/** The player's data of some activities that have a button, and for how many hours these go on. */
const activities = (now: number): [id: number, hours: number, data: object, content?: unknown][] => [
  [12, 90, { tasks: [{ code: 1 }] }],
  [345, 48, {}],
  [32, 5, { giftL: [{ dt: now + 18_000 }] }],
  [341, 72, {}, [[1]]],
  [19, 200, {}],
  [378, 30, {}],
  [1019, 26, {}],
];

function sampleBattles(): void {
  const { Risk } = BattleType;
  const record = sampleField(Risk, 'HangupBattle');
  if (record) dressBattle(record, { stage: 5, wave: 4, aiType: 1, figure: playerFigure(Risk) }, usualLook(record));
}

/** Everything is open. */
export function sampleHome(): undefined {
  FunctionOpenTable.parse('');
  samplePlayer();
  sampleBattles();
  RiskModule.Ins.setStageInfo(ProtoCodec.create(StageInfo, { stage: 5, wave: 4, record: 4, claimed: [2] }));

  const now = TimeMgr.Ins.serverTime();
  RiskModule.Ins.updateInfo(ProtoCodec.create(HangupInfo, { hangupDt: now - 1800, maxSeconds: 43_200 }));
  const shown = activities(now);
  const records = shown.map(([code, hours, , content = []]) =>
    ProtoCodec.create(ActRecord, {
      code,
      startDt: now - 60,
      endDt: now + hours * 3600,
      content: JSON.stringify(content),
    }),
  );
  ActModule.Ins.setInfoList(records, false);
  for (const [id, , data] of shown) ActModule.Ins.setData(id, data);

  const { Mail, TaskEntry, SummonCircle, GuildEntry, RoleHead, HangupMore } = RedDotKey;
  RedDotMgr.Ins.addDotChildren(HangupMore, [Mail, TaskEntry]);
  for (const key of [Mail, TaskEntry, SummonCircle, GuildEntry, RoleHead]) {
    RedDotMgr.Ins.registerDotCheck(key, () => true);
    RedDotMgr.Ins.refreshDot(key);
  }
  return undefined;
}
