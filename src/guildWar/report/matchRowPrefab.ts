import { comp, type NodeProps, node, type PrefabNode, ref } from '../../engine/prefab';
import { GuildBanner } from '../../guild/GuildBanner';
import { guildBanner } from '../../guild/guildPrefabs';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { button } from '../../ui/prefabs/buttons';
import { GOLD, MUTED } from '../../ui/prefabs/colors';
import { picture, plate, sprite } from '../../ui/prefabs/pictures';
import { outlined, text } from '../../ui/prefabs/texts';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { RoundMatchRow } from './RoundMatchRow';

export const MATCH_ROW = [644, 212] as const;

const sides = [-1, 1];

const guild = (name: string, at: number): PrefabNode[] => [
  guildBanner(`${name}Banner${at}`, { at: [256 * at, 20], scale: 0.8 }),
  sprite(`${name}Sign${at}`, { at: [156 * at, 36], size: [72, 72] }),
  outlined(`${name}Points${at}`, '', { at: [156 * at, -14], fontSize: 24 }),
  text(`${name}Name${at}`, '', { at: [214 * at, -46], size: [196, 32], fontSize: 24, overflow: 'ellipsis' }),
  text(`${name}Power${at}`, '', { at: [214 * at, -78], size: [190, 26], fontSize: 20, color: GOLD }),
  node(
    `${name}Feat${at}`,
    { at: [238 * at, 86], size: [152, 32] },
    plate('ui/common/shade'),
    sprite(`${name}FeatIcon${at}`, { at: [-56, 0], size: [32, 32] }),
    outlined(`${name}FeatText${at}`, '', { at: [14, 0], fontSize: 22 }),
  ),
  button(`${name}Best${at}`, '最佳', { at: [60 * at, -74], size: [112, 52], fontSize: 24, color: 'purple' }),
];

/** A `RoundMatchRow`. */
export const matchRow = (name: string, props: NodeProps = {}): PrefabNode => {
  const both = <T>(find: (at: number) => T) => sides.map(find);
  return node(
    name,
    { size: MATCH_ROW, ...props },
    plate('ui/common/row'),
    comp(RoundMatchRow, {
      stateLb: ref(`${name}State`, GameLabel),
      scoreLb: ref(`${name}Score`, GameLabel),
      vs_img: ref(`${name}Vs`),
      reportBtn: ref(`${name}Report`, ColorBtn),
      byeMark: ref(`${name}Bye`),
      banners: both(at => ref(`${name}Banner${at}`, GuildBanner)),
      names: both(at => ref(`${name}Name${at}`, GameLabel)),
      powers: both(at => ref(`${name}Power${at}`, GameLabel)),
      points: both(at => ref(`${name}Points${at}`, GameLabel)),
      signs: both(at => ref(`${name}Sign${at}`, GameSprite)),
      feats: both(at => ref(`${name}Feat${at}`)),
      featIcons: both(at => ref(`${name}FeatIcon${at}`, GameSprite)),
      featTexts: both(at => ref(`${name}FeatText${at}`, GameLabel)),
      mvpBtns: both(at => ref(`${name}Best${at}`, ColorBtn)),
    }),
    ...sides.flatMap(at => guild(name, at)),
    outlined(`${name}Bye`, '轮空', { at: [236, 20], fontSize: 40, color: MUTED }),
    outlined(`${name}State`, '', { at: [0, 80], fontSize: 24 }),
    outlined(`${name}Score`, '', { at: [0, 40], fontSize: 40, color: GOLD }),
    node(`${name}Vs`, { at: [0, 14], scale: 0.8 }, picture('ui/common/vs')),
    button(`${name}Report`, '战报', { at: [0, -14], size: [120, 52], fontSize: 24, color: 'blue' }),
  );
};
