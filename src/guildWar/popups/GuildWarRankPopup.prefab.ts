import { RichText } from '../../engine/components/RichText';
import { comp, node, type PrefabNode } from '../../engine/prefab';
import { rankItem, rankRow } from '../../ui/common/rank/rankPrefabs';
import { GOLD, MUTED } from '../../ui/prefabs/colors';
import { popupFrame } from '../../ui/prefabs/frames';
import { row } from '../../ui/prefabs/layouts';
import { scrollList } from '../../ui/prefabs/lists';
import { framedScene, plate, sprite } from '../../ui/prefabs/pictures';
import { outlined, text } from '../../ui/prefabs/texts';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { ScaleButton } from '../../ui/widgets/ScaleButton';

const WIDTH = 624;
const CARD = [196, 290] as const;

/** The cell of a ranking, standing upright. Name and value lie in nodes of their own, because it moves them. */
const topGuild = (place: number, x: number, y: number): PrefabNode => {
  const name = `top_${place}_gp`;
  return node(
    `seat${place}`,
    { at: [x, y], size: CARD },
    plate('ui/common/shade'),
    text(`vacant${place}`, '虚位以待', { fontSize: 24, color: MUTED }),
    node(
      name,
      { size: CARD, active: false },
      rankItem(name),
      node(`${name}Bg`, { size: CARD }, comp(GameSprite, { type: 'sliced', sizeMode: 'custom' })),
      node(
        `${name}Flag`,
        { at: [0, 52] },
        sprite(`${name}FlagBg`, { size: [120, 120] }),
        sprite(`${name}FlagIcon`, { at: [0, 4], size: [64, 64] }),
        outlined(`${name}Members`, '', { at: [0, -52], fontSize: 20 }),
      ),
      node(`${name}Head`),
      sprite(`${name}Medal`, { at: [0, 142], size: [76, 76] }),
      text(`${name}Rank`),
      sprite(`${name}Rise`, { size: [28, 28] }),
      node(
        `${name}NameLine`,
        { at: [0, -60], scale: 0.68 },
        outlined(`${name}Name`, '', { size: [270, 44], fontSize: 38 }),
      ),
      node(
        `${name}Power`,
        { at: [0, -82], size: [0, 28] },
        row(6),
        text(`${name}Key`, '', { fontSize: 20, color: MUTED }),
        node(`${name}Rich`, comp(RichText, { fontSize: 22 })),
      ),
      node(`${name}ValueLine`, { at: [0, -102] }, outlined(`${name}Value`, '', { fontSize: 24, color: GOLD })),
      text(`${name}Server`),
      node(`${name}Check`, comp(ScaleButton)),
    ),
  );
};

export default popupFrame(
  'GuildWarRankPopup',
  '赛区排行',
  [680, 1120],
  framedScene(
    'podium',
    'ui/war/banner_war_dawn',
    { at: [0, 316], size: [WIDTH, 390] },
    topGuild(2, -202, -24),
    topGuild(3, 202, -36),
    topGuild(1, 0, 0),
  ),
  scrollList('ranks', { at: [0, -212], size: [WIDTH, 638] }, { type: 'vertical', spacingY: 6 }, rankRow('cell'), {
    itemClassName: 'RankItem',
  }),
);
