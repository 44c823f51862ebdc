import './BagModule';
import './BagProxy';
import './fillPorts';
import './item/ItemData';
import './item/ItemRewardParser';
import './quickBuy';
