import { ResPath } from '../../core/res/ResPath';
import { successWindow } from '../../hero/obtain/successPrefab';

export default successWindow('SummonerRankUpResultPopup', ResPath.spinePath('gradeup_success'));
