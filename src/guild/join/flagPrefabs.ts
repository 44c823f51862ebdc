import { Mask } from '../../engine/components/Mask';
import { PageView } from '../../engine/components/PageView';
import { comp, type NodeProps, node, type PrefabNode, ref } from '../../engine/prefab';
import { ScrollListView } from '../../ui/list/ScrollListView';
import { button, iconButton } from '../../ui/prefabs/buttons';
import { GOLD } from '../../ui/prefabs/colors';
import { panel, popupFrame } from '../../ui/prefabs/frames';
import { row } from '../../ui/prefabs/layouts';
import { scrollList } from '../../ui/prefabs/lists';
import { plate, sprite } from '../../ui/prefabs/pictures';
import { tabBar } from '../../ui/prefabs/tabs';
import { left, outlined, text } from '../../ui/prefabs/texts';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { ScaleButton } from '../../ui/widgets/ScaleButton';
import { GuildBanner } from '../GuildBanner';
import { guildBanner } from '../guildPrefabs';
import { GuildFlagItem } from './GuildFlagItem';
import { GuildFlagPages } from './GuildFlagPages';
import { GuildFlagPicker } from './GuildFlagPicker';

/** Of a picture that fills a page. */
const PAGE = 112;

const piece = node(
  'piece',
  { size: [140, 172] },
  comp(ScaleButton),
  comp(GuildFlagItem, {
    picture: ref('piecePicture', GameSprite),
    nameLb: ref('pieceName', GameLabel),
    frame: ref('pieceFrame'),
    button: ref('piece', ScaleButton),
  }),
  plate('ui/common/cell_empty'),
  sprite('piecePicture', { at: [0, 16], size: [116, 116] }),
  outlined('pieceName', '', { at: [0, -64], size: [128, 30], fontSize: 22 }),
  node('pieceFrame', { active: false, size: [148, 180] }, plate('ui/common/selection')),
);

/** "名称：祥云" */
const fact = (name: string, caption: string, y: number) =>
  node(
    `${name}Row`,
    { at: [-70, y] },
    text('caption', caption, { ...left, fontSize: 24 }),
    outlined(name, '', { at: [122, 0], size: [230, 32], ...left, fontSize: 24, color: GOLD }),
  );

/** A `GuildFlagPicker`, 620 wide and 640 high. */
export const flagPicker = (name: string, props: NodeProps = {}): PrefabNode =>
  node(
    name,
    { size: [620, 640], ...props },
    comp(GuildFlagPicker, {
      list: ref('list', ScrollListView<GuildFlagItem>),
      banner: ref('cur_avatar', GuildBanner),
      nameLb: ref('cur_name_lb', GameLabel),
      dateLb: ref('cur_date_lb', GameLabel),
      condLb: ref('cur_cond_lb', GameLabel),
    }),
    panel('chosenPiece', { at: [0, 210], size: [620, 220] }),
    guildBanner('cur_avatar', { at: [-190, 210], scale: 1.6 }),
    fact('cur_name_lb', '名称：', 262),
    fact('cur_date_lb', '使用期限：', 212),
    fact('cur_cond_lb', '激活条件：', 162),
    scrollList(
      'list',
      { at: [0, -112], size: [612, 400] },
      { type: 'grid', spacingX: 14, spacingY: 14, paddingTop: 8, paddingLeft: 6 },
      piece,
      { itemClassName: 'GuildFlagItem' },
    ),
  );

/** A `GuildFlagPages`, 190 wide and 150 high. */
export const flagPages = (name: string, props: NodeProps = {}): PrefabNode =>
  node(
    name,
    { size: [190, 150], ...props },
    comp(GuildFlagPages, {
      pages: ref(`${name}Pages`, PageView),
      leftBtn: ref(`${name}Left`, ScaleButton),
      rightBtn: ref(`${name}Right`, ScaleButton),
    }),
    node(
      `${name}Pages`,
      { size: [PAGE, PAGE] },
      comp(PageView, { content: ref(`${name}Content`), vertical: false }),
      node(
        'view',
        { size: [PAGE, PAGE] },
        comp(Mask),
        node(
          `${name}Content`,
          { at: [-PAGE / 2, 0], size: [0, PAGE], anchor: [0, 0.5] },
          row(),
          sprite('page', { size: [PAGE, PAGE] }),
        ),
      ),
    ),
    iconButton(`${name}Left`, 'ui/common/arrow_left', { at: [-78, 0], size: [40, 56] }),
    iconButton(`${name}Right`, 'ui/common/arrow_right', { at: [78, 0], size: [40, 56] }),
  );

/**
 * A pop-up whose "tab_bar" leads to what a guild is like, and to the cloth and the emblem of its banner, "avatar_gp".
 * `parts` are for the first tab; "confirmBtn" is for all of them.
 */
export const bannerPopup = (name: string, title: string, confirm: string, ...parts: PrefabNode[]): PrefabNode =>
  popupFrame(
    name,
    title,
    [680, 920],
    tabBar('tab_bar', { at: [0, 362], tab: [204, 68] }),
    ...parts,
    flagPicker('avatar_gp', { at: [0, -10] }),
    button('confirmBtn', confirm, { at: [0, -396], color: 'green' }),
  );
