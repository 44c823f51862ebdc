import { OpenConditionType } from '../../core/enums/OpenConditionType';
import { FunctionOpenMgr } from '../../core/open/FunctionOpenMgr';
import { type FunctionNoticeRow, FunctionNoticeTable } from '../../data/tables/FunctionNoticeTable';
import { RoleModule } from '../RoleModule';

const announced = () =>
  FunctionNoticeTable.store
    .getValues()
    .toArray()
    .filter(({ isOpen }) => isOpen);

/** What the levels after `oldLevel` have opened. */
export function openedSince(oldLevel: number): FunctionNoticeRow[] {
  return announced().filter(({ fid }) => {
    const { allow, condition, ext } = FunctionOpenMgr.Ins.checkOpen(fid, false);
    const { needLevel = 0, needVip = 0 } = ext;
    const isByVip = condition === OpenConditionType.LevelOrVip && RoleModule.Ins.getVipLevel() >= needVip;
    return allow && needLevel > oldLevel && !isByVip;
  });
}

/** What the next level opens that opens anything. */
export function openingNext(): { row: FunctionNoticeRow; level: number }[] {
  const closed = announced().flatMap(row => {
    const { allow, condition, ext } = FunctionOpenMgr.Ins.checkOpen(row.fid, false);
    return !allow && condition === OpenConditionType.Level ? { row, level: ext.needLevel! } : [];
  });
  const next = Math.min(...closed.map(({ level }) => level));
  return closed.filter(({ level }) => level === next);
}
