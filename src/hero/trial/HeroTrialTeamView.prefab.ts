import { teamRow } from '../../battle/formation/board/teamPrefabs';
import { teamScreen } from '../../battle/formation/edit/teamScreenPrefab';
import { node } from '../../engine/prefab';
import { button } from '../../ui/prefabs/buttons';
import { GOLD, PALE } from '../../ui/prefabs/colors';
import { plate, sprite } from '../../ui/prefabs/pictures';
import { left, outlined, right, text } from '../../ui/prefabs/texts';

export default teamScreen('HeroTrialTeamView', '灵将试炼', {
  enemies: [
    node(
      'enemyLead',
      { at: [0, -28], size: [700, 62] },
      plate('ui/common/shade'),
      sprite('enemyIcon', { at: [-316, 0], size: [56, 56] }),
      outlined('enemyName', '', { at: [-278, 0], fontSize: 26, ...left }),
      text('enemyTip', '击败强敌即可通关', { at: [336, 0], fontSize: 22, color: PALE, ...right }),
    ),
    teamRow('enemies', { at: [0, -240], scale: 0.88 }),
  ],
  scenery: 'ui/bg/bg_abyss_meadow',
  facts: [
    outlined('tip', '', { at: [-340, 0], fontSize: 24, color: PALE, ...left }),
    outlined('life', '', { at: [340, 0], fontSize: 26, color: GOLD, ...right }),
  ],
  foot: [button('okBtn', '挑 战', { at: [40, 0], size: [240, 76] })],
});
