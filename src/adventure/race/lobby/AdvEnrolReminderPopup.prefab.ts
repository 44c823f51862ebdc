import { remindFrame } from '../../../ui/common/rank/remindFrame';

export default remindFrame('AdvEnrolReminderPopup', '除魔竞魁', 'ui/entry/banner_war_race');
