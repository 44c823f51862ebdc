import { ResPath } from '../../core/res/ResPath';
import { successWindow } from '../obtain/successPrefab';

export default successWindow('HeroSlotLevelPopup', ResPath.spinePath('levelup_success'));
