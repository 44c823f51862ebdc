/*
 * Success window with a closing line and the finish rows below.
 */
import { ResPath } from '../../../core/res/ResPath';
import { successWindow } from '../../obtain/successPrefab';
import { finishRows } from './finishRows';

export default successWindow('SoulCastFinishPopup', ResPath.spinePath('soulfinish_success'), {
  below: finishRows('五境圆满，灵将铸魂已完成'),
});
