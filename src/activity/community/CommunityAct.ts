import { EATYE } from '../../data/EATYE';
import { RedDotKey } from '../../data/RedDotKey';
import { Switch } from '../../data/SwitchKey';
import { isOn } from '../../platform/community/communitySwitches';
import { RedDotMgr } from '../../ui/common/reddot/RedDotMgr';
import { ActHandler, type ActHooks } from '../ActHandler';
import { ActDecorator } from '../ActRegistry';

/** It has no window of its own: its tasks stand under the tabs of the community. */
@ActDecorator(EATYE.Act335)
export class CommunityAct extends ActHandler {
  override hooks: ActHooks = {
    isOpen: () => isOn(Switch.CommunityWelfare) || isOn(Switch.CommunityWelfareEntry),
    afterUpdate() {
      RedDotMgr.Ins.refreshDot(RedDotKey.CommunityTasks);
      RedDotMgr.Ins.refreshDot(RedDotKey.CommunityTaskSpecial);
    },
  };
}
