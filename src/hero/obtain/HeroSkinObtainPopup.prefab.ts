import { obtainWindow } from './obtainPrefab';

export default obtainWindow('HeroSkinObtainPopup');
