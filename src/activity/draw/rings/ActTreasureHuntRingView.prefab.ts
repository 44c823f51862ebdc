import { huntPage } from './huntPage';

export default huntPage('ActTreasureHuntRingView', 'sea_isle', 'ui/bg/bg_sea_isle');
