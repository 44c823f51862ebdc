import { node } from '../../../engine/prefab';
import { button } from '../../../ui/prefabs/buttons';
import { GOLD, MUTED } from '../../../ui/prefabs/colors';
import { panel } from '../../../ui/prefabs/frames';
import { outlined, text } from '../../../ui/prefabs/texts';
import { guildBanner } from '../../guildPrefabs';
import { bannerPopup } from '../../join/flagPrefabs';
import { joinConditions } from './settingsPrefabs';

export default bannerPopup(
  'GuildManageSettingsPopup',
  '门派管理',
  '修改',
  node(
    'cond_gp',
    { at: [0, -10], size: [620, 640] },
    panel('guildField', { at: [0, 190], size: [620, 260] }),
    guildBanner('ownBanner', { at: [-206, 190], scale: 1.5 }),
    outlined('guildName', '', { at: [100, 276], size: [380, 40], fontSize: 30, color: GOLD }),
    joinConditions(
      'conditions',
      { at: [100, 166] },
      { pages: ['需要等待同意', '允许直接加入'], powerHint: '请输入限制战斗力' },
    ),
    panel('noticeField', { at: [0, -132], size: [620, 356] }),
    text('noticeCaption', '门派公告', { at: [0, 16], fontSize: 26, color: MUTED }),
    text('guild_desc_lb', '', {
      at: [0, -114],
      size: [560, 200],
      fontSize: 26,
      horizontalAlign: 'left',
      verticalAlign: 'top',
    }),
    button('changeNoticeBtn', '修改公告', { at: [0, -262], size: [180, 60], color: 'blue', fontSize: 26 }),
  ),
);
