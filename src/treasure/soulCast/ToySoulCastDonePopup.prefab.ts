import { ResPath } from '../../core/res/ResPath';
import { finishRows } from '../../hero/soul/popups/finishRows';
import { thingSuccess } from './thingSuccessPrefab';

export default thingSuccess('ToySoulCastDonePopup', ResPath.spinePath('soulfinish_success'), {
  below: finishRows('五行俱全，铸魂已完成'),
});
