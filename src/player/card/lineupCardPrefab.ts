/*
 * Lays out the lineup card: head, name, level and power above, and five numbered hero places in a
 * row below. In each place the touch button with its empty cell and the hero's icon are separate
 * nodes, so that the icon can be switched off while the cell stays.
 */
import { comp, type NodeProps, node, type PrefabNode } from '../../engine/prefab';
import { itemIcon } from '../../ui/common/item/ItemIcon.prefab';
import { GOLD, MUTED } from '../../ui/prefabs/colors';
import { panel } from '../../ui/prefabs/frames';
import { plate } from '../../ui/prefabs/pictures';
import { left, text } from '../../ui/prefabs/texts';
import { ScaleButton } from '../../ui/widgets/ScaleButton';
import { headIcon } from '../head/HeadIcon.prefab';

/**
 * Places 1 to 5 lie at -216, -108, 0, 108 and 216. The row captions follow from it: the front one
 * at -162, midway between 1 and 2, the back one at 108, over the middle of 3 to 5.
 */
const STEP = 108;
const HEROES = -66;

const place = (pos: number): PrefabNode =>
  node(
    `cardPlace${pos}`,
    { at: [(pos - 3) * STEP, HEROES], size: [100, 100] },
    plate('ui/common/cell_empty'),
    comp(ScaleButton),
    itemIcon(`cardHero${pos}`, { scale: 0.9 }),
  );

/** The nodes of a `LineupCard`, 580 wide and 280 high. */
export const lineupCard = (name: string, props: NodeProps = {}): PrefabNode =>
  panel(
    name,
    { size: [580, 280], ...props },
    headIcon('cardHead', { at: [-220, 74] }),
    text('cardName', '', { ...left, at: [-144, 98], size: [400, 38], fontSize: 28, color: GOLD }),
    text('cardLevel', '', { ...left, at: [-144, 54], size: [120, 32], fontSize: 24 }),
    text('cardPower', '', { ...left, at: [-20, 54], size: [280, 32], fontSize: 24 }),
    text('cardFront', '前 排', { at: [-1.5 * STEP, 2], fontSize: 20, color: MUTED }),
    text('cardBack', '后 排', { at: [STEP, 2], fontSize: 20, color: MUTED }),
    ...[1, 2, 3, 4, 5].map(place),
  );
