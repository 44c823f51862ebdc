import { node } from '../../engine/prefab';
import { guildBanner } from '../guildPrefabs';
import { bannerPopup } from './flagPrefabs';
import { foundingForm } from './foundingPrefabs';

export default bannerPopup(
  'GuildCreatePopup',
  '创建门派',
  '创建',
  node(
    'manage_gp',
    { at: [0, -10], size: [620, 640] },
    guildBanner('newBanner', { at: [0, 204], scale: 1.9 }),
    foundingForm({ at: [0, -118] }),
  ),
);
