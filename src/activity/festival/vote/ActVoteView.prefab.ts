import { comp, node, ref } from '../../../engine/prefab';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { LayoutListView } from '../../../ui/list/LayoutListView';
import { button, iconButton } from '../../../ui/prefabs/buttons';
import { GOLD } from '../../../ui/prefabs/colors';
import { fill, row } from '../../../ui/prefabs/layouts';
import { layoutList, scrollList } from '../../../ui/prefabs/lists';
import { plate } from '../../../ui/prefabs/pictures';
import { outlined } from '../../../ui/prefabs/texts';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { GameSprite } from '../../../ui/widgets/GameSprite';
import { actPage, BANNER_SIZE, BELOW_BANNER } from '../../view/actPage';
import { ActVoteCandidateItem } from './ActVoteCandidateItem';
import { ActVoteGroupItem } from './ActVoteGroupItem';

const GROUP = [680, 400] as const;

const candidate = node(
  'candidate',
  { size: [156, 328] },
  comp(ActVoteCandidateItem, {
    picture: ref('picture', GameSprite),
    des: ref('des', GameLabel),
    votes: ref('votes', GameLabel),
    btn: ref('btn', ColorBtn),
  }),
  node('picture', { at: [0, 46], size: [148, 212] }, comp(GameSprite, { sizeMode: 'custom' })),
  node('foot', { at: [0, -36], size: [148, 66] }, plate('ui/common/shade')),
  outlined('des', '', { at: [0, -20], size: [144, 32], fontSize: 24 }),
  outlined('votes', '', { at: [0, -50], size: [144, 28], fontSize: 20, color: GOLD }),
  button('btn', '', { at: [0, -110], size: [140, 56], fontSize: 24 }),
);

const groups = scrollList(
  'list',
  { size: [GROUP[0], 836] },
  { type: 'vertical', spacingY: 10 },
  node(
    'group',
    { size: GROUP },
    plate('ui/common/panel'),
    comp(ActVoteGroupItem, {
      title: ref('groupTitle', GameLabel),
      candidates: ref('candidates', LayoutListView<ActVoteCandidateItem>),
    }),
    outlined('groupTitle', '', { at: [0, 172], fontSize: 28, color: GOLD }),
    layoutList('candidates', { at: [0, -20] }, { type: 'horizontal', spacingX: 8 }, candidate),
  ),
  { itemClassName: 'ActVoteGroupItem' },
);
groups.components.push(BELOW_BANNER);

export default actPage(
  'ActVoteView',
  'vote_autumn',
  node(
    'aside',
    { size: BANNER_SIZE },
    fill({ top: 10 }),
    iconButton('helpBtn', 'ui/common/btn_help', { at: [300, 70] }),
    node(
      'own',
      { at: [190, -70], size: [0, 40] },
      row(8),
      outlined('ownText', '我的选择', { fontSize: 22 }),
      outlined('pick', '', { fontSize: 26, color: GOLD }),
    ),
  ),
  groups,
);
