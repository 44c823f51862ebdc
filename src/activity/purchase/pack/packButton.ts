import { type BTN_ID, BTN_TYPE } from '../../../adventure/home/BTN_ID';
import { iconOf } from '../../../adventure/home/buttons/addButtons';
import { MainBtnArea } from '../../../adventure/home/MainBtnArea';
import { type MainBtnEntry, MainBtnRegistry } from '../../../adventure/home/MainBtnRegistry';
import { RiskModule } from '../../../adventure/RiskModule';
import { RiskModuleEventType } from '../../../adventure/RiskModuleEventType';
import { ResPath } from '../../../core/res/ResPath';
import { TimeMgr } from '../../../core/time/TimeMgr';
import { activityDotKey } from '../../../data/RedDotKey';
import { ActModule } from '../../ActModule';
import { ActRegistry } from '../../ActRegistry';

interface PackButton extends Partial<MainBtnEntry> {
  /** The button that it follows; by default it stands last. */
  after?: BTN_ID;
}

/**
 * For `afterUpdate`: what an activity sells for a while has a button on the main screen, which then shows what has
 * changed. The button outlives the login, so `isOpenFunc` hides it.
 *
 *     packButton(BTN_ID.ACT_GIFT + id, id);
 */
export function packButton(btnId: number, id: number, { after, ...more }: PackButton = {}): void {
  if (!MainBtnRegistry.btnConfigs[btnId]) {
    MainBtnRegistry.btnConfigs[btnId] = { ...entryOf(id), name: `PACK${btnId}`, ...more };
    const { GRID } = MainBtnArea;
    GRID.splice(after ? GRID.indexOf(after) + 1 : GRID.length, 0, btnId);
  }
  RiskModule.Ins.emit(RiskModuleEventType.ActDataReady);
}

const entryOf = (id: number): MainBtnEntry => ({
  label: '活动礼包',
  labelFunc: () => ActRegistry.Ins.getEntryText(id, 'des_title') || '活动礼包',
  iconFunc() {
    const icon = ActRegistry.Ins.getEntryText(id, 'img_icon');
    return icon ? ResPath.extPath('icon', icon) : iconOf('gift');
  },
  showType: BTN_TYPE.ACTIVITY,
  noticeType: activityDotKey(id),
  isOpenFunc: () => ActModule.Ins.isOpen(id),
  clickFunc: () => ActModule.Ins.openAct(id),
  timeFunc: () => ActModule.Ins.getEndTime(id) - TimeMgr.Ins.serverTime(),
});
