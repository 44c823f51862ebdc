import { huntPage } from './huntPage';

export default huntPage('ActTreasureHuntView', 'night_sky', 'ui/bg/bg_night_sky');
