import { passOffer } from './passOffer';

export default passOffer('ActPassBuyLevelPopup', 41000401, '后续可得');
