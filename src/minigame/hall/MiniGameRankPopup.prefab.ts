import { Label } from '../../engine/components/Label';
import { comp, type NodeProps, node, type PrefabNode, ref } from '../../engine/prefab';
import { headIcon } from '../../player/head/HeadIcon.prefab';
import { HeadIconComponent } from '../../player/head/HeadIconComponent';
import { emptyTip, rankList } from '../../ui/common/rank/rankPrefabs';
import { GOLD, MUTED } from '../../ui/prefabs/colors';
import { popupFrame } from '../../ui/prefabs/frames';
import { plate, sprite } from '../../ui/prefabs/pictures';
import { left, outlined, right, text } from '../../ui/prefabs/texts';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { MiniGameRankItem } from './MiniGameRankItem';

const ROW = [616, 112] as const;

function place(name: string, props: NodeProps = {}, picture = 'ui/common/row'): PrefabNode {
  const head = headIcon(`${name}Head`, { at: [-168, 0], scale: 0.78 });
  head.children = head.children.filter(part => part.name !== 'levelPlate'); // nobody tells the level
  return node(
    name,
    { size: ROW, ...props },
    plate(picture),
    comp(MiniGameRankItem, {
      itemBg: ref(`${name}Bg`, GameSprite),
      rankImg: ref(`${name}Medal`, GameSprite),
      rankNum: ref(`${name}Rank`, Label),
      head: ref(`${name}Head`, HeadIconComponent),
      nameLb: ref(`${name}Name`, Label),
      time: ref(`${name}Time`, Label),
    }),
    node(`${name}Bg`, { size: ROW }, comp(GameSprite, { type: 'sliced', sizeMode: 'custom' })),
    sprite(`${name}Medal`, { at: [-260, 0], size: [64, 64] }),
    outlined(`${name}Rank`, '', { at: [-260, 0], size: [76, 40], fontSize: 28 }),
    head,
    text(`${name}Name`, '', { at: [-108, 0], size: [240, 36], fontSize: 26, ...left }),
    text(`${name}Time`, '', { at: [284, 0], size: [140, 40], fontSize: 30, color: GOLD, ...right }),
  );
}

export default popupFrame(
  'MiniGameRankPopup',
  '通关排行',
  [680, 1000],
  text('levelLb', '', { at: [0, 430], fontSize: 26, color: MUTED }),
  rankList(404, 744, place('place'), 'MiniGameRankItem'),
  emptyTip(0),
  place('own', { at: [0, -414] }, 'ui/common/row_selected'),
);
