import { levelShop } from './levelShop';

export default levelShop('ActExchangePassAddLevelPopup');
