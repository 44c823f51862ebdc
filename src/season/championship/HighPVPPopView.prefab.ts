import { remindFrame } from '../../ui/common/rank/remindFrame';

export default remindFrame('HighPVPPopView', '决战九霄', 'ui/entry/banner_night_heaven');
