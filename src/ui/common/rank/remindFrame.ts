import { node, type PrefabNode } from '../../../engine/prefab';
import { button } from '../../prefabs/buttons';
import { checkBox } from '../../prefabs/checkBox';
import { GOLD, MUTED } from '../../prefabs/colors';
import { panel, popupFrame } from '../../prefabs/frames';
import { picture } from '../../prefabs/pictures';
import { left, outlined, text } from '../../prefabs/texts';
import { itemGrid } from '../item/itemPrefabs';

/** Of a `RemindPopup`. */
export const remindFrame = (name: string, title: string, banner: string): PrefabNode =>
  popupFrame(
    name,
    title,
    [640, 720],
    node(
      'banner',
      { at: [0, 180], scale: 0.92 },
      picture(banner),
      outlined('state', '', { at: [-280, 30], ...left, fontSize: 48, color: GOLD }),
      outlined('dates', '', { at: [-280, -40], ...left, fontSize: 28 }),
    ),
    panel(
      'prize',
      { at: [0, -40], size: [580, 200] },
      text('prizeText', '奖励', { at: [0, 72], fontSize: 26, color: MUTED }),
      itemGrid('rewards', { at: [0, -20], perRow: 5 }),
    ),
    button('goBtn', '前往参与', { at: [0, -210], size: [260, 84], fontSize: 32, color: 'green' }),
    checkBox('muted', '今日不再提示', { at: [0, -300] }),
  );
