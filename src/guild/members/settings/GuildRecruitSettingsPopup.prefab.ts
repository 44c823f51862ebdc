import { button } from '../../../ui/prefabs/buttons';
import { GOLD, MUTED } from '../../../ui/prefabs/colors';
import { panel, popupFrame } from '../../../ui/prefabs/frames';
import { text } from '../../../ui/prefabs/texts';
import { guildBanner } from '../../guildPrefabs';
import { flagPages } from '../../join/flagPrefabs';
import { joinConditions } from './settingsPrefabs';

const caption = (string: string, x: number, color: string) =>
  text('caption', string, { at: [x, 106], fontSize: 22, color });

export default popupFrame(
  'GuildRecruitSettingsPopup',
  '门派设置',
  [680, 660],
  panel(
    'pieces',
    { at: [0, 124], size: [620, 270] },
    caption('门派旗帜预览', -206, GOLD),
    guildBanner('banner', { at: [-206, -20], scale: 1.5 }),
    caption('选择旗帜背景', 6, MUTED),
    flagPages('cloths', { at: [6, -20] }),
    caption('选择旗帜图标', 200, MUTED),
    flagPages('emblems', { at: [200, -20] }),
  ),
  panel(
    'joining',
    { at: [0, -104], size: [620, 166] },
    joinConditions('conditions', {}, { pages: ['需要验证审批', '允许任何人加入'], powerHint: '请输入限制战力' }),
  ),
  button('confirmBtn', '修 改', { at: [0, -254], color: 'green' }),
);
