import { Sprite } from '../../../engine/components/Sprite';
import { comp, type NodeProps, node, type PrefabNode, ref } from '../../../engine/prefab';
import { GOLD } from '../../prefabs/colors';
import { picture, plate, sprite } from '../../prefabs/pictures';
import { left, outline, right, text } from '../../prefabs/texts';
import { GameLabel } from '../../widgets/GameLabel';
import { GameSprite } from '../../widgets/GameSprite';
import { RollNumberLabel } from '../../widgets/RollNumberLabel';
import { HeroAttrItemComponent } from './HeroAttrItemComponent';
import { UpArrowLabel } from './UpArrowLabel';

type Props = NodeProps & { fontSize?: number };

/** The cell of an attribute list: icon and name on the left, the number on the right. */
export function attrRow(name: string, { fontSize = 24, ...props }: Props = {}): PrefabNode {
  const [width, height] = props.size ?? [280, 40];
  const edge = width / 2 - 8;
  const icon = Math.min(36, height - 4);
  return node(
    name,
    { ...props, size: [width, height] },
    comp(HeroAttrItemComponent, {
      stripeSprite: ref(`${name}Stripe`, Sprite),
      iconSprite: ref(`${name}Icon`, GameSprite),
      nameLabel: ref(`${name}Name`, GameLabel),
      valueLabel: ref(`${name}Value`, GameLabel),
    }),
    node(`${name}Stripe`, { size: [width, height], active: false }, plate('ui/common/shade')),
    sprite(`${name}Icon`, { at: [icon / 2 - edge, 0], size: [icon, icon] }),
    text(`${name}Name`, '', { at: [icon + 8 - edge, 0], size: [width * 0.5 - icon, height], fontSize, ...left }),
    text(`${name}Value`, '', { at: [edge, 0], size: [width * 0.46, height], fontSize, color: GOLD, ...right }),
  );
}

/** The cell of a list of what has risen: name, old number, arrow, new number. */
export function riseRow(name: string, { fontSize = 26, ...props }: Props = {}): PrefabNode {
  const [width, height] = props.size ?? [520, 48];
  const edge = width / 2 - 16;
  return node(
    name,
    { ...props, size: [width, height] },
    comp(UpArrowLabel, {
      background: ref(`${name}Ground`, Sprite),
      nameLabel: ref(`${name}Name`, GameLabel),
      leftLabel: ref(`${name}Old`, GameLabel),
      arrow: ref(`${name}Arrow`),
      rightLabel: ref(`${name}New`, RollNumberLabel),
      upArrow: ref(`${name}Up`),
    }),
    node(`${name}Ground`, { size: [width, height] }, plate('ui/common/shade')),
    text(`${name}Name`, '', { at: [-edge, 0], size: [width * 0.3, height], fontSize, ...left }),
    text(`${name}Old`, '', { at: [width * 0.06, 0], size: [width * 0.24, height], fontSize, ...right }),
    node(`${name}Arrow`, { at: [width * 0.13, 0], scale: 0.6 }, picture('ui/common/arrow_right')),
    node(
      `${name}New`,
      { at: [width * 0.2, 0], anchor: [0, 0.5], color: GOLD },
      comp(RollNumberLabel, { fontSize, horizontalAlign: 'left' }),
      outline(),
    ),
    node(`${name}Up`, { at: [edge, 0], scale: 0.7 }, picture('ui/common/arrow_rise')),
  );
}
