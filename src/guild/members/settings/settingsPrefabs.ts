import { EditBox } from '../../../engine/components/EditBox';
import { Mask } from '../../../engine/components/Mask';
import { PageView } from '../../../engine/components/PageView';
import { comp, type NodeProps, node, type PrefabNode, ref } from '../../../engine/prefab';
import { iconButton } from '../../../ui/prefabs/buttons';
import { MUTED } from '../../../ui/prefabs/colors';
import { inputBox } from '../../../ui/prefabs/inputBox';
import { row } from '../../../ui/prefabs/layouts';
import { plate } from '../../../ui/prefabs/pictures';
import { left, text } from '../../../ui/prefabs/texts';
import { ScaleButton } from '../../../ui/widgets/ScaleButton';
import { JoinConditions } from './JoinConditions';

const PAGE = [196, 48] as const;

interface Texts {
  /** On the page for guilds that look at who comes, and on the other one. */
  pages: readonly [approved: string, free: string];
  powerHint: string;
}

const page = (name: string, string: string) =>
  node(name, { size: PAGE }, text('pageText', string, { size: [PAGE[0] - 8, 34], fontSize: 24 }));

/** `JoinConditions`, 400 wide and 130 high. */
export const joinConditions = (name: string, props: NodeProps, { pages, powerHint }: Texts): PrefabNode =>
  node(
    name,
    { size: [400, 130], ...props },
    comp(JoinConditions, {
      pages: ref('checkTypePageView', PageView),
      leftBtn: ref('checkLeftbtn', ScaleButton),
      rightBtn: ref('checkRightbtn', ScaleButton),
      powerGp: ref('applyFightCapGp'),
      powerEdt: ref('applyFightCapEdt', EditBox),
    }),
    text('checkCaption', '是否审核:', { at: [-196, 34], fontSize: 24, color: MUTED, ...left }),
    node('checkPlate', { at: [62, 34], size: [200, 52] }, plate('ui/common/shade')),
    node(
      'checkTypePageView',
      { at: [62, 34], size: PAGE },
      comp(PageView, { content: ref('checkPages'), vertical: false }),
      node(
        'view',
        { size: PAGE },
        comp(Mask),
        node(
          'checkPages',
          { at: [-PAGE[0] / 2, 0], size: [0, PAGE[1]], anchor: [0, 0.5] },
          row(),
          page('approved', pages[0]),
          page('free', pages[1]),
        ),
      ),
    ),
    iconButton('checkLeftbtn', 'ui/common/arrow_left', { at: [-60, 34], size: [36, 48] }),
    iconButton('checkRightbtn', 'ui/common/arrow_right', { at: [184, 34], size: [36, 48] }),
    node(
      'applyFightCapGp',
      { at: [0, -36] },
      text('powerCaption', '申请战力:', { at: [-196, 0], fontSize: 24, color: MUTED, ...left }),
      inputBox(
        'applyFightCapEdt',
        { at: [62, 0], size: [272, 56] },
        { placeholder: powerHint, maxLength: 15 },
        { horizontalAlign: 'left' },
      ),
    ),
  );
