import { BTN_ID, BTN_TYPE } from '../../adventure/home/BTN_ID';
import { iconOf } from '../../adventure/home/buttons/addButtons';
import { gridLook } from '../../adventure/home/gridLook';
import { MainBtnArea } from '../../adventure/home/MainBtnArea';
import { type MainBtnEntry, MainBtnRegistry } from '../../adventure/home/MainBtnRegistry';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { FunctionOpenMgr } from '../../core/open/FunctionOpenMgr';
import { ResPath } from '../../core/res/ResPath';
import { TimeMgr } from '../../core/time/TimeMgr';
import { ActOpenFeature, ActOpenKind } from '../../data/ActOpenKind';
import { noticeDotKey } from '../../data/RedDotKey';
import { UIMgr } from '../../ui/view/UIMgr';
import { ActModule } from '../ActModule';

/** The other halls have buttons that are always there. */
const kinds = Object.values(ActOpenKind).filter(
  (kind): kind is ActOpenKind => Number(kind) >= ActOpenKind.COMMON && kind !== ActOpenKind.OpenKind5,
);

/** Each hall has a button on the main screen while something in it is open. The buttons outlive the login. */
export function addGroupButtons(): void {
  for (const kind of kinds) {
    const id = BTN_ID.ACT_GROUP + kind;
    if (MainBtnRegistry.btnConfigs[id]) continue;
    MainBtnRegistry.btnConfigs[id] = groupButton(kind, id);
    MainBtnArea.GRID.push(id);
  }
}

const groupButton = (kind: ActOpenKind, id: number): MainBtnEntry => ({
  name: `ACT_GROUP${kind}`,
  label: '活动',
  labelFunc: () => gridLook(id).caption || '节日庆典',
  iconFunc() {
    const { picture } = gridLook(id);
    return picture ? ResPath.iconPath(picture) : iconOf('star');
  },
  showType: BTN_TYPE.ACTIVITY,
  noticeType: noticeDotKey(kind),
  isOpenFunc() {
    const feature = ActOpenFeature[kind];
    const isReached = !feature || FunctionOpenMgr.Ins.checkOpen(feature, false).allow;
    return isReached && ActModule.Ins.hasOpenInGroup(kind);
  },
  clickFunc: () => void UIMgr.Ins.open('ActGroupView', ViewLayerType.Window, { entrance: kind }),
  timeFunc: () => (gridLook(id).isTimed ? ActModule.Ins.getGroupEndTime(kind) - TimeMgr.Ins.serverTime() : -1),
});
