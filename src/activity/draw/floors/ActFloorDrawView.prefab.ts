import { floorLooks } from './floorLooks';
import { floorPage } from './floorPage';

export default floorPage('ActFloorDrawView', floorLooks.jars);
