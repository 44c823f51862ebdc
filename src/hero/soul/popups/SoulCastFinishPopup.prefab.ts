import { ResPath } from '../../../core/res/ResPath';
import { button } from '../../../ui/prefabs/buttons';
import { GOLD } from '../../../ui/prefabs/colors';
import { outlined } from '../../../ui/prefabs/texts';
import { successWindow } from '../../obtain/successPrefab';

export default successWindow('SoulCastFinishPopup', ResPath.spinePath('soulfinish_success'), {
  below: [
    outlined('finishText', '五境圆满，灵将铸魂已完成', { fontSize: 28, color: GOLD }),
    button('btnSure', '确 定', { color: 'green' }),
  ],
});
