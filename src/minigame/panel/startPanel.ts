import { InputBlocker } from '../../engine/components/InputBlocker';
import { Layout } from '../../engine/components/Layout';
import { comp, type NodeProps, node, type PrefabNode, ref } from '../../engine/prefab';
import { TextListItem } from '../../ui/common/text/cells/TextListItem';
import { button } from '../../ui/prefabs/buttons';
import { GOLD } from '../../ui/prefabs/colors';
import { titleBar } from '../../ui/prefabs/frames';
import { column } from '../../ui/prefabs/layouts';
import { layoutList } from '../../ui/prefabs/lists';
import { plate } from '../../ui/prefabs/pictures';
import { outlined, text } from '../../ui/prefabs/texts';
import { GameLabel } from '../../ui/widgets/GameLabel';

const WIDTH = 560;

/**
 * Lies over a board between two games, and hides while one is played: the game's name, if it stands nowhere else, the
 * lines of the list "rules", whatever the game adds, and "startBtn".
 */
export const startPanel = (
  { title = '', ...props }: NodeProps & { title?: string } = {},
  ...parts: PrefabNode[]
): PrefabNode =>
  node(
    'startPanel',
    { size: [WIDTH, 0], ...props },
    plate('ui/common/popup'),
    comp(InputBlocker),
    column(24, title ? -36 : 36, 36),
    ...(title ? [titleBar(title)] : []),
    ruleList(),
    ...parts,
    button('startBtn', '开 始', { size: [240, 80], fontSize: 32 }),
  );

const ruleList = (): PrefabNode => {
  const line = text('rule', '', { size: [WIDTH - 72, 0], fontSize: 24, lineHeight: 34, ...wrapped });
  line.components.push(comp(TextListItem, { label: ref('rule', GameLabel) }));
  return layoutList('rules', { size: [WIDTH - 72, 0] }, { type: 'vertical', spacingY: 8 }, line);
};

const wrapped = { horizontalAlign: 'left', overflow: 'resizeHeight' } as const;

/** The labels "caption" and "number", side by side: the best score, or that of the game that is played. */
export const scoreLine = (props: NodeProps = {}): PrefabNode =>
  node(
    'scoreLine',
    { size: [0, 60], ...props },
    plate('ui/common/shade'),
    comp(Layout, { type: 'horizontal', resizeMode: 'container', spacingX: 16, paddingLeft: 28, paddingRight: 28 }),
    outlined('caption', '', { fontSize: 26 }),
    outlined('number', '', { fontSize: 40, color: GOLD }),
  );
