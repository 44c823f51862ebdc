import { passOffer } from '../pass/passOffer';

export default passOffer('ActHonorPassBuyPopup', 41000401, '后续可得');
