import { ActModule } from '../../activity/ActModule';
import { ActRecord } from '../../activity/ActMsg';
import { BattleModule } from '../../battle/view/BattleModule';
import { BattleSceneMgr } from '../../battle/view/BattleSceneMgr';
import { sampleBattle } from '../../battle/view/sampleBattle';
import { ResPath } from '../../core/res/ResPath';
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

/** What the login brings. The battle never ends. */
function sampleField(): void {
  const { Risk } = BattleType;
  if (BattleModule.Ins.getBattleConfig(Risk)) return;
  const onEnd = (uuid: string) => {
    BattleSceneMgr.Ins.replayBattle(uuid);
    return true;
  };
  BattleModule.Ins.setBattleConfig(Risk, { ctrlArg: ResPath.prefabPath('HangupBattle'), onEnd });
  BattleModule.Ins.addBattle(sampleBattle({ battleType: Risk }));
  const record = BattleModule.Ins.getBattle('sample')!;
  dressBattle(record, { stage: 5, wave: 4, aiType: 1, figure: playerFigure(Risk) }, usualLook(record));
  BattleSceneMgr.Ins.getScene(Risk).addBattle(record.uuid);
}

/** Everything is open. */
export function sampleHome(): undefined {
  FunctionOpenTable.parse('');
  samplePlayer();
  sampleField();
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
