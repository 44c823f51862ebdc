import { rewardStrip } from '../../../ui/common/rank/rankPrefabs';
import { costButton } from '../../../ui/prefabs/buttons';
import { GOLD } from '../../../ui/prefabs/colors';
import { panel } from '../../../ui/prefabs/frames';
import { fill } from '../../../ui/prefabs/layouts';
import { outlined } from '../../../ui/prefabs/texts';
import { racePage, racers, track } from './racePage';

export default racePage(
  'ActItemRaceView',
  track('ui/bg/bg_lake_meadow'),
  [
    costButton('onceBtn', '前进一次', { at: [-90, 0], size: [220, 96], fontSize: 28, color: 'green' }),
    costButton('tenBtn', '前进十次', { at: [170, 0], size: [220, 96], fontSize: 28, color: 'purple' }),
  ],
  racers('item/swan'),
  panel(
    'preview',
    { size: [692, 100] },
    fill({ bottom: 136 }),
    outlined('previewText', '途中好礼', { at: [-260, 0], fontSize: 26, color: GOLD }),
    rewardStrip('gifts', { at: [-170, 0], size: [500, 84] }),
  ),
);
