import { ViewLayerType } from '../core/enums/ViewLayerType';
import { entityPort } from '../net/entity/entityPort';
import { loginDataPort } from '../ui/state/loginData';
import { UIMgr } from '../ui/view/UIMgr';
import { BagModule } from './BagModule';
import { ItemDetailPopup } from './detail/ItemDetailPopup';
import { ItemChestTipPopup, ItemTipPopup } from './detail/ItemTipPopup';
import { ItemData } from './item/ItemData';

// What others need of the bag and its items.

loginDataPort.bag = items => BagModule.Ins.setAll(items);

/** Above the void tower while the player is there. */
const windowLayer = () => (UIMgr.Ins.getTopView(ViewLayerType.ExtGame) ? ViewLayerType.Tooltip : ViewLayerType.Window);

entityPort.showDetail = (data, showWays) => void UIMgr.Ins.open(ItemDetailPopup, windowLayer(), { data, showWays });

entityPort.showTip = (data, posInfo) => {
  const isItem = data instanceof ItemData;
  const view = isItem && data.isChoicePack ? ItemChestTipPopup : ItemTipPopup;
  UIMgr.Ins.open(view, isItem ? windowLayer() : ViewLayerType.Tooltip, { data, posInfo });
};
