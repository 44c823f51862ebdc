import { teamRow } from '../../battle/formation/board/teamPrefabs';
import { teamScreen } from '../../battle/formation/edit/teamScreenPrefab';
import { heroPickCell } from '../../battle/formation/pick/heroPickCellPrefab';
import { node } from '../../engine/prefab';
import { button, costButton } from '../../ui/prefabs/buttons';
import { GOLD, PALE } from '../../ui/prefabs/colors';
import { plate, sprite } from '../../ui/prefabs/pictures';
import { left, outlined, right } from '../../ui/prefabs/texts';

/** One leader with the power of the team, on the left or on the right. */
const side = (name: string, at: -1 | 1) => {
  const align = at < 0 ? left : right;
  return [
    sprite(`${name}Icon`, { at: [at * 316, 0], size: [56, 56] }),
    outlined(`${name}Name`, '', { at: [at * 278, 15], fontSize: 22, ...align }),
    outlined(`${name}Power`, '', { at: [at * 278, -14], fontSize: 22, color: GOLD, ...align }),
  ];
};

export default teamScreen('ProfTowerTeamPanel', '挑 战', {
  enemies: [
    node('sides', { at: [0, -28], size: [700, 62] }, plate('ui/common/shade'), ...side('own', -1), ...side('enemy', 1)),
    teamRow('enemies', { at: [0, -240], scale: 0.88 }),
  ],
  scenery: 'ui/bg/bg_night_meadow',
  facts: [outlined('tip', '', { size: [680, 40], fontSize: 26, color: PALE })],
  cell: heroPickCell(),
  foot: [
    button('foldBtn', '展 开', { at: [-190, 0], size: [120, 68], color: 'blue', fontSize: 26 }),
    button('detailBtn', '记 录', { at: [-58, 0], size: [120, 68], color: 'blue', fontSize: 26 }),
    costButton('okBtn', '挑 战', { at: [130, 0], fontSize: 28 }),
  ],
});
