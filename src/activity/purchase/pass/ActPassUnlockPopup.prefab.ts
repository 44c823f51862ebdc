import { passOffer } from './passOffer';

export default passOffer('ActPassUnlockPopup', 41040401, '全部战令奖励');
