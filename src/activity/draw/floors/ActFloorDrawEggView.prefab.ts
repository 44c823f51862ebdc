import { floorLooks } from './floorLooks';
import { floorPage } from './floorPage';

export default floorPage('ActFloorDrawEggView', floorLooks.eggs);
