import { passOffer } from '../pass/passOffer';

export default passOffer('ActRebatePassBuyPopup', 41040401, '全部战令奖励');
