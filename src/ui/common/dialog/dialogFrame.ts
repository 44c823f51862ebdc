import { Layout } from '../../../engine/components/Layout';
import { comp, node, type PrefabNode } from '../../../engine/prefab';
import { button, iconButton } from '../../prefabs/buttons';
import { INK } from '../../prefabs/colors';
import { titleBar } from '../../prefabs/frames';
import { row } from '../../prefabs/layouts';
import { plate } from '../../prefabs/pictures';
import { ImageRichText } from '../../widgets/ImageRichText';

/** Of side notes on the light paper. */
export const FAINT = '#7a5c40';
const TOP = 48;

/** What a dialog says, with markup and pictures, in as many lines as it takes. */
export const dialogText = (name: string): PrefabNode =>
  node(
    name,
    { color: INK },
    comp(ImageRichText, { fontSize: 28, lineHeight: 42, maxWidth: 460, horizontalAlign: 'center' }),
  );

/** "cancelBtn" and "confirmBtn". */
export const dialogButtons = (): PrefabNode =>
  node(
    'buttons',
    { size: [0, 72] },
    row(32),
    button('cancelBtn', '取消'),
    button('confirmBtn', '确定', { color: 'green' }),
  );

/** A pop-up that is as high as its rows, with "title" on its upper edge and "closeBtn" in the corner. */
export const dialogFrame = (name: string, title: string, width: number, ...rows: PrefabNode[]): PrefabNode =>
  node(
    name,
    { size: [width, 0] },
    plate('ui/common/popup_light'),
    comp(Layout, { type: 'vertical', resizeMode: 'container', spacingY: 28, paddingTop: TOP, paddingBottom: 40 }),
    node(
      'head',
      { size: [width, 0] },
      titleBar(title, { at: [0, TOP - 4] }),
      iconButton('closeBtn', 'ui/common/btn_close', { at: [width / 2 - 24, TOP - 24] }),
    ),
    ...rows,
  );
