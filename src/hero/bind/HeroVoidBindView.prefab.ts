/*
 * Lays out the window in which a void hero is bound: the pair of heroes above, the class tabs and
 * the grid of partners below, and the main button at the bottom. HeroVoidBindView looks its parts
 * up by the node names given here, so a renamed node must be renamed there as well.
 */
import { TeamPosItem } from '../../battle/formation/board/TeamPosItem';
import { heroPlace, teamHeroCell } from '../../battle/formation/board/teamPrefabs';
import { ResPath } from '../../core/res/ResPath';
import { comp, node, ref } from '../../engine/prefab';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { classTabs } from '../../ui/common/tab/classTabsPrefab';
import { button } from '../../ui/prefabs/buttons';
import { MUTED } from '../../ui/prefabs/colors';
import { popupFrame } from '../../ui/prefabs/frames';
import { scrollList } from '../../ui/prefabs/lists';
import { framedScene, picture, plate } from '../../ui/prefabs/pictures';
import { text } from '../../ui/prefabs/texts';
import { Bobbing } from '../../ui/widgets/Bobbing';
import { SpinePlayer } from '../../ui/widgets/SpinePlayer';
import { VoidBindCell } from './VoidBindCell';

const { components, children, size } = teamHeroCell();
const [icon, ...marks] = children;
/**
 * The usual cell of a team's hero with TeamPosItem swapped for VoidBindCell. The fields of the old
 * component are carried over and chosenMark is added; other components stay as they are. The
 * chosen node goes between the icon and the marks.
 */
const partnerCell = node(
  'cell',
  { size },
  ...components.map(part =>
    part.cls === TeamPosItem ? comp(VoidBindCell, { ...part.fields, chosenMark: ref('chosen') }) : part,
  ),
  icon!,
  node('chosen', { at: [0, 20], size: [128, 128], active: false }, plate('ui/common/chosen')),
  ...marks,
);

/**
 * Shared by both heroes, so that they stay equally large.
 */
const figure = { size: [260, 340], scale: 1.25 } as const;

/**
 * The link, the chains and the burst all stand at 0, 330, so the view has to show one at a time;
 * the burst stays inactive until a binding is made or undone.
 */
export default popupFrame(
  'HeroVoidBindView',
  '虚空绑定',
  [700, 1180],
  framedScene('scene', 'ui/common/banner_void_night', { at: [0, 330], size: [652, 440] }),
  node('sp_baseAt', { at: [0, 236], scale: [2.4, 1] }, node('sp_base', comp(SpinePlayer, { defaultAction: 'idle1' }))),
  node(
    'pair',
    heroPlace('left', 'back', { at: [-180, 138], ...figure }),
    heroPlace('right', 'front', { at: [180, 138], ...figure }),
  ),
  node('link', { at: [0, 330], scale: 0.8 }, comp(SpinePlayer, { defaultAction: 'ui_jblj' })),
  node('unlinked', { at: [0, 330] }, picture('ui/icon/chains')),
  node(
    'sp_bind',
    { at: [0, 330], scale: 2, active: false },
    comp(SpinePlayer, { source: ResPath.effectPath('void_burst_purple') }),
  ),
  node('btn_add', { at: [180, 320], scale: 1.4 }, picture('ui/common/btn_add'), comp(ColorBtn), comp(Bobbing)),
  classTabs('classes', { at: [0, 52] }),
  scrollList(
    'partners',
    { at: [0, -238], size: [652, 480] },
    { type: 'grid', spacingX: 2, spacingY: 6, paddingTop: 6 },
    partnerCell,
    { itemClassName: 'VoidBindCell', emptyTip: ref('emptyTip') },
  ),
  text('emptyTip', '没有这个职业的灵将', { at: [0, -238], fontSize: 26, color: MUTED }),
  button('mainBtn', '虚空绑定', { at: [0, -530], size: [240, 76] }),
);
