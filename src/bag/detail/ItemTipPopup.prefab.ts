/*
 * Lays out the note that both tip popups share: a root as large as the screen, and in it the plate
 * `gp_main` with everything to be seen. The plate stops taps on itself, so only those beside it
 * can close the note.
 */
import { InputBlocker } from '../../engine/components/InputBlocker';
import { Layout } from '../../engine/components/Layout';
import { comp, node } from '../../engine/prefab';
import { button } from '../../ui/prefabs/buttons';
import { fill, row } from '../../ui/prefabs/layouts';
import { plate } from '../../ui/prefabs/pictures';
import { text } from '../../ui/prefabs/texts';
import { contentsList, thingHead, WIDTH } from './infoPrefabs';

/**
 * The plate starts with height 0 and grows with its contents.
 */
export default node(
  'ItemTipPopup',
  { size: [720, 1280] },
  fill(),
  node(
    'gp_main',
    { size: [WIDTH + 60, 0] },
    plate('ui/common/popup'),
    comp(InputBlocker),
    comp(Layout, { type: 'vertical', resizeMode: 'container', spacingY: 20, paddingTop: 32, paddingBottom: 32 }),
    thingHead(),
    text('lb_desc', '', { size: [WIDTH, 30], overflow: 'resizeHeight', fontSize: 26 }),
    contentsList(),
    node(
      'buttons',
      { size: [0, 72] },
      row(24),
      button('previewBtn', '预览', { color: 'blue', scale: 0.8 }),
      button('okBtn', '确认', { color: 'green' }),
    ),
  ),
);
