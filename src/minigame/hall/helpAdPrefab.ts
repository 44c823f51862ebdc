import { node, type PrefabNode } from '../../engine/prefab';
import { dialogFrame } from '../../ui/common/dialog/dialogFrame';
import { button } from '../../ui/prefabs/buttons';
import { row } from '../../ui/prefabs/layouts';
import { text } from '../../ui/prefabs/texts';

/** What a `HelpAdPopup` shows, below a picture of the help. */
export const helpAdPopup = (name: string, title: string, ...rows: PrefabNode[]): PrefabNode =>
  dialogFrame(
    name,
    title,
    600,
    ...rows,
    node(
      'buttons',
      { size: [0, 72] },
      row(32),
      button('adBtn', '观看视频'),
      button('freeBtn', '免费领取', { color: 'green' }),
    ),
    text('lb_ads', '月卡免广告', { fontSize: 24, color: '#2f6da8', underline: true }),
  );
