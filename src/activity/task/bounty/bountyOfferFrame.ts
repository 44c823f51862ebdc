import { ResPath } from '../../../core/res/ResPath';
import { comp, node, type PrefabNode } from '../../../engine/prefab';
import { heroModel } from '../../../hero/model/heroModelPrefab';
import { itemGrid } from '../../../ui/common/item/itemPrefabs';
import { button } from '../../../ui/prefabs/buttons';
import { GOLD, PALE } from '../../../ui/prefabs/colors';
import { columnPopup } from '../../../ui/prefabs/frames';
import { row } from '../../../ui/prefabs/layouts';
import { picture } from '../../../ui/prefabs/pictures';
import { left, outlined, text } from '../../../ui/prefabs/texts';
import { SpinePlayer } from '../../../ui/widgets/SpinePlayer';

interface Look {
  title: string;
  hero: number;
  scene: string;
  slogan: string;
  note: string;
  /** Of the things below the scene. */
  caption: string;
}

/** Of a `BountyOffer`. */
export const bountyOfferFrame = (name: string, { title, hero, scene, slogan, note, caption }: Look): PrefabNode =>
  columnPopup(
    name,
    title,
    { width: 656, spacing: 16 },
    node(
      'scene',
      { size: [608, 380] },
      picture(`ui/bg/${scene}_surroundings`),
      node(
        'flash',
        { at: [-160, 0], scale: 1.4 },
        comp(SpinePlayer, { source: ResPath.effectPath('halo_gold'), defaultAction: 'idle1' }),
      ),
      heroModel('hero', { at: [-160, -160], scale: 1.4 }, { code: hero }),
      outlined('slogan', slogan, { at: [0, 70], size: [290, 130], fontSize: 44, lineHeight: 58, color: GOLD, ...left }),
      outlined('note', note, { at: [0, -36], size: [290, 34], fontSize: 26, color: PALE, ...left }),
      node(
        'time',
        { at: [0, -100], size: [0, 34], anchor: [0, 0.5] },
        row(0),
        outlined('timeCaption', '活动倒计时:', { fontSize: 24 }),
        outlined('lb_time', '', { fontSize: 24 }),
      ),
    ),
    text('thingsCaption', caption, { fontSize: 24, color: GOLD }),
    itemGrid('things'),
    button('btn_go', '立即前往', { size: [260, 80] }),
  );
