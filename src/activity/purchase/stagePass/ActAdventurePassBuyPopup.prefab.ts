import { passOffer } from '../pass/passOffer';

export default passOffer('ActAdventurePassBuyPopup', 41000206, '后续可得');
