import { ViewLayerType } from '../../../core/enums/ViewLayerType';
import { entityPort } from '../../../net/entity/entityPort';
import { UIMgr } from '../../view/UIMgr';
import { PopTipMgr } from '../toast/PopTipMgr';
import { RewardListPopup } from './RewardListPopup';
import { RewardPopup } from './RewardPopup';

// How the player sees what the server's answers gave.

/** While all windows are being closed none opens: then the rewards are only credited. */
entityPort.showRewards = (args, layer = ViewLayerType.Window) => {
  if (!UIMgr.Ins.open(RewardPopup, layer, args)) args.rewardBundle?.apply();
};
entityPort.previewRewards = rewards => void UIMgr.Ins.open(RewardListPopup, ViewLayerType.Window, { rewards });
entityPort.showGain = entity => PopTipMgr.Ins.showValue(entity);
