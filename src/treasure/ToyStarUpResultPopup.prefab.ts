import { ResPath } from '../core/res/ResPath';
import { successWindow } from '../hero/obtain/successPrefab';
import { sprite } from '../ui/prefabs/pictures';
import { skillRise, starRows } from './toyStarPrefabs';

const window = successWindow('ToyStarUpResultPopup', ResPath.spinePath('starup_success'), {
  below: [starRows('rises'), skillRise()],
});
window.children.push(sprite('picture', { at: [0, 130], size: [260, 260] }));

export default window;
