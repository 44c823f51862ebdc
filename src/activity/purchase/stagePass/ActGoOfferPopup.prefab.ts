import { passOffer } from '../pass/passOffer';

export default passOffer('ActGoOfferPopup', 41000301, '全部奖励');
