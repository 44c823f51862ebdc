import { ResPath } from '../../core/res/ResPath';
import { comp, node } from '../../engine/prefab';
import { SpinePlayer } from '../../ui/widgets/SpinePlayer';
import { successWindow } from '../obtain/successPrefab';

const window = successWindow('HeroStarSuccessPopup', ResPath.spinePath('starup_success'));
window.children.push(node('flash', comp(SpinePlayer, { source: ResPath.effectPath('star_gold') })));

export default window;
