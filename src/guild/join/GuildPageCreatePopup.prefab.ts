import { node } from '../../engine/prefab';
import { button } from '../../ui/prefabs/buttons';
import { GOLD, MUTED } from '../../ui/prefabs/colors';
import { panel, popupFrame } from '../../ui/prefabs/frames';
import { text } from '../../ui/prefabs/texts';
import { guildBanner } from '../guildPrefabs';
import { flagPages } from './flagPrefabs';
import { foundingForm } from './foundingPrefabs';

const caption = (string: string, x: number, color: string) =>
  text('caption', string, { at: [x, 100], fontSize: 22, color });

export default popupFrame(
  'GuildPageCreatePopup',
  '创建门派',
  [680, 900],
  panel(
    'pieces',
    { at: [0, 244], size: [620, 260] },
    caption('门派旗帜预览', -206, GOLD),
    guildBanner('newBanner', { at: [-206, -20], scale: 1.5 }),
    caption('选择旗帜背景', 6, MUTED),
    flagPages('cloths', { at: [6, -20] }),
    caption('选择旗帜图标', 200, MUTED),
    flagPages('emblems', { at: [200, -20] }),
  ),
  node('texts', { at: [0, -90] }, foundingForm()),
  button('confirmBtn', '创建', { at: [0, -364], color: 'green' }),
);
