import { recordPopup } from '../../arena/duel/recordPrefab';
import { blockArrestTip } from './QualifyingEnum';
import { QualifyingRecordItem } from './QualifyingRecordItem';

export default recordPopup('QualifyingRecordPopup', '对战记录', QualifyingRecordItem, {
  arrestBlocked: true,
  blockArrestTips: blockArrestTip,
});
