import { Layout } from '../../engine/components/Layout';
import { comp, node } from '../../engine/prefab';
import { ItemGrid } from '../../ui/common/item/ItemGrid';
import { itemIcon } from '../../ui/common/item/ItemIcon.prefab';
import { BaseItem } from '../../ui/list/BaseItem';
import { bind } from '../../ui/list/ListItemRenderComponentHandler';
import { GOLD } from '../../ui/prefabs/colors';
import { popupFrame } from '../../ui/prefabs/frames';
import { column } from '../../ui/prefabs/layouts';
import { layoutList, scrollColumn } from '../../ui/prefabs/lists';
import { plate } from '../../ui/prefabs/pictures';
import { left, text } from '../../ui/prefabs/texts';
import { GameLabel } from '../../ui/widgets/GameLabel';

const WIDTH = 620;

export default popupFrame(
  'ToyMakePreviewPopup',
  '宝物预览',
  [680, 1000],
  scrollColumn(
    'all',
    { at: [0, -18], size: [WIDTH, 910], spacing: 12 },
    layoutList(
      'groups',
      { size: [WIDTH, 0] },
      { type: 'vertical', spacingY: 12 },
      node(
        'group',
        { size: [WIDTH, 0] },
        plate('ui/common/row'),
        column(16, 16, 48),
        comp(BaseItem, {
          bindings: [
            bind('groupTitle', GameLabel, 'mapField', { text: 'string,title' }),
            bind('toys', ItemGrid, 'mapField', { text: 'things,toys' }),
          ],
        }),
        text('groupTitle', '', { fontSize: 28, color: GOLD }),
        node(
          'toys',
          comp(Layout, { type: 'grid', resizeMode: 'container', spacingX: 28, spacingY: 48 }),
          comp(ItemGrid, { itemComponentName: 'ItemIcon' }),
          itemIcon('toy', {}, { touchEnabled: true, showNum: false, showName: true }),
        ),
      ),
    ),
    text('ratesTitle', '出现概率', { fontSize: 28, color: GOLD }),
    layoutList(
      'rates',
      { size: [WIDTH, 0] },
      { type: 'vertical', spacingY: 8 },
      node(
        'rate',
        { size: [WIDTH, 52] },
        plate('ui/common/row'),
        comp(BaseItem, { bindings: [bind('rateText', GameLabel, 'mapField', { text: 'string,text' })] }),
        text('rateText', '', { at: [-286, 0], size: [572, 40], fontSize: 24, ...left }),
      ),
    ),
  ),
);
