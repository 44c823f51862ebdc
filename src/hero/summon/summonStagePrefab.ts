import { InputBlocker } from '../../engine/components/InputBlocker';
import { comp, type NodeProps, node, type PrefabNode } from '../../engine/prefab';
import { background } from '../../ui/prefabs/frames';
import { fill } from '../../ui/prefabs/layouts';
import { plate } from '../../ui/prefabs/pictures';
import { SpinePlayer } from '../../ui/widgets/SpinePlayer';

/** A window with the nodes of a `SummonStage`: "circle", "dark", "curtain", and "controls" with everything else. */
export const summonStage = (
  name: string,
  landscape: string,
  { source, ...circle }: NodeProps & { source: string },
  ...controls: PrefabNode[]
): PrefabNode =>
  node(
    name,
    { size: [720, 1280] },
    fill(),
    background(landscape),
    node(
      'dark',
      { size: [720, 1280], opacity: 0 },
      plate('ui/common/black'),
      fill({ left: 0, right: 0, top: -200, bottom: -100 }),
    ),
    node('circle', circle, comp(SpinePlayer, { source, defaultAction: 'idle1' })),
    node('controls', { size: [720, 1280] }, fill(), ...controls),
    node(
      'curtain',
      { active: false, size: [720, 1280] },
      fill({ top: -200, bottom: -100, left: 0, right: 0 }),
      comp(InputBlocker),
    ),
  );
