import { ProgressBar } from '../../engine/components/ProgressBar';
import { comp, type NodeProps, node, type PrefabNode, ref } from '../../engine/prefab';
import { plate } from './pictures';
import { outlined } from './texts';

type BarColor = 'yellow' | 'red' | 'green' | 'blue';

/** A bar that fills from the left, with its text as label "value". */
export function progressBar(name: string, props: NodeProps & { fill?: BarColor; progress?: number } = {}): PrefabNode {
  const { fill = 'yellow', progress = 0, ...place } = props;
  const [width, height] = place.size ?? [360, 28];
  return node(
    name,
    { ...place, size: [width, height] },
    plate('ui/common/bar_bg'),
    comp(ProgressBar, { bar: ref(`${name}Fill`), length: width - 8, progress }),
    node(
      `${name}Fill`,
      { at: [4 - width / 2, 0], size: [0, height - 8], anchor: [0, 0.5] },
      plate(`ui/common/bar_${fill}`),
    ),
    outlined('value', '', { fontSize: height - 8 }),
  );
}
