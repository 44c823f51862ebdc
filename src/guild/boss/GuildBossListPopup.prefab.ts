import { InputBlocker } from '../../engine/components/InputBlocker';
import { comp, node } from '../../engine/prefab';
import { iconButton } from '../../ui/prefabs/buttons';
import { titleBar } from '../../ui/prefabs/frames';
import { scrollList } from '../../ui/prefabs/lists';
import { plate } from '../../ui/prefabs/pictures';
import { stageCard } from './bossPrefabs';

export default node(
  'guildTranscriptBossListView',
  { size: [680, 1000] },
  plate('ui/common/popup'),
  comp(InputBlocker),
  titleBar('关卡', { at: [0, 496] }),
  scrollList(
    'boss_list',
    { at: [0, -20], size: [624, 900] },
    { type: 'grid', spacingX: 12, spacingY: 12 },
    stageCard(),
    { itemClassName: 'GuildBossStageItem' },
  ),
  iconButton('back_btn', 'ui/common/btn_close', { at: [316, 476] }),
);
