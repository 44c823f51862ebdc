import { comp, type NodeProps, node, type PrefabNode, ref } from '../../../engine/prefab';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { button } from '../../../ui/prefabs/buttons';
import { plate } from '../../../ui/prefabs/pictures';
import { outlined } from '../../../ui/prefabs/texts';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { FormationTeamBtn } from './FormationTeamBtn';

/** A button with a `FormationTeamBtn`: `formationTeamBtn('teamBtn', { at: [-140, 0] })`. */
export function formationTeamBtn(name: string, props: NodeProps = {}): PrefabNode {
  const made = button(name, '布 阵', { ...props, color: 'blue' });
  const [width, height] = made.size!;
  made.components.push(
    comp(FormationTeamBtn, {
      button: ref(name, ColorBtn),
      badge: ref(`${name}Badge`),
      teamLabel: ref(`${name}Team`, GameLabel),
    }),
  );
  made.children.push(
    node(
      `${name}Badge`,
      { at: [width / 2 - 24, height / 2], size: [60, 30], active: false },
      plate('ui/common/shade'),
      outlined(`${name}Team`, '', { fontSize: 20, color: '#9dff6a' }),
    ),
  );
  return made;
}
