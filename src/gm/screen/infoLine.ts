import { AgentMgr } from '../../boot/login/AgentMgr';
import { weekdayOf } from '../../core/time/calendar';
import { DurationFormat } from '../../core/time/DurationFormat';
import { ServerClock } from '../../core/time/ServerClock';
import { TimeMgr } from '../../core/time/TimeMgr';
import { RoleModule } from '../../player/RoleModule';

const GAP = '    ';

const dateText = (zoned: number) => DurationFormat.formatTime(zoned * 1000, 'yyyy年MM月dd日 hh:mm:ss');

/** What day it is at the server, and who plays. */
export function infoLine(): string {
  const time = TimeMgr.Ins;
  const now = time.serverTime(false);
  const { createTime = 0 } = RoleModule.Ins.info ?? {};
  return [
    [dateText(now), `星期${weekdayOf(now) % 7}`, `${time.isOddWeek(now) ? '单' : '双'}周`].join(GAP),
    `账号：${AgentMgr.Ins.account}${GAP}开服天数：${time.openDays() || '-'}`,
    `创角时间:${createTime ? dateText(ServerClock.Ins.toZone(createTime)) : '-'}`,
  ].join('\n');
}
