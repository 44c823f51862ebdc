import { DuelRecordItem } from './DuelRecordItem';
import { recordPopup } from './recordPrefab';

export default recordPopup('DuelRecordPopup', '斗法记录', DuelRecordItem);
