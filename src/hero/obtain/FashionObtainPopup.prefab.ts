import { obtainWindow } from './obtainPrefab';

export default obtainWindow('FashionObtainPopup', false);
