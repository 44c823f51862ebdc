import { button } from '../../../ui/prefabs/buttons';
import { racePage, racers, rewardButton, track } from './racePage';

export default racePage(
  'ActEnergyRaceView',
  track('ui/bg/bg_spring_meadow'),
  [button('addBtn', '加能量', { size: [260, 88], fontSize: 32, color: 'green' }), rewardButton],
  racers('item/cavalry'),
);
