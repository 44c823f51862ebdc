import { node } from '../../engine/prefab';
import { dialogFrame, dialogText } from '../../ui/common/dialog/dialogFrame';
import { button } from '../../ui/prefabs/buttons';
import { row } from '../../ui/prefabs/layouts';
import { plate } from '../../ui/prefabs/pictures';
import { classTowers } from './classTowers';

export default dialogFrame(
  'ProfTowerUnlockPopup',
  '提 示',
  600,
  node(
    'towers',
    { size: [0, 250] },
    row(),
    ...classTowers.map(({ look }) => node(look, { size: [180, 240] }, plate(`ui/tower/pagoda_${look}`))),
  ),
  dialogText('tipsTxt'),
  button('openBtn', '前 往'),
);
