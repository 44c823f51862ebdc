import { node } from '../../engine/prefab';
import { FAINT } from '../../ui/common/dialog/dialogFrame';
import { INK } from '../../ui/prefabs/colors';
import { plate, sprite } from '../../ui/prefabs/pictures';
import { text } from '../../ui/prefabs/texts';
import { helpAdPopup } from '../hall/helpAdPrefab';

export default helpAdPopup(
  'AlpacaPropPopup',
  '道具',
  node('iconPlace', { size: [130, 130] }, plate('ui/common/cell_empty'), sprite('icon', { size: [104, 104] })),
  text('propName', '', { fontSize: 30, color: INK }),
  text('desc', '', { size: [500, 72], fontSize: 26, color: FAINT }),
);
