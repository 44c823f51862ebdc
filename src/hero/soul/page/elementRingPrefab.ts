/*
 * Builds the ring of element seats as prefab nodes. Each seat is placed by its index in ELEMENTS
 * and carries an ElementSeat whose fields are references to nodes inside it. Those nodes bear the
 * name of the seat as prefix, so that the references of one seat don't meet the nodes of another.
 */
import { ResPath } from '../../../core/res/ResPath';
import { ProgressBar } from '../../../engine/components/ProgressBar';
import { comp, type NodeProps, node, type PrefabNode, ref } from '../../../engine/prefab';
import { picture, plate } from '../../../ui/prefabs/pictures';
import { outlined } from '../../../ui/prefabs/texts';
import { SpinePlayer } from '../../../ui/widgets/SpinePlayer';
import { ELEMENTS } from '../SoulCastState';
import { ElementSeat } from './ElementSeat';
import { PipRow } from './PipRow';

const RADIUS = 256;
/**
 * Width and height of the gauge. The fill keeps 4 free on each side: it starts at 4 - 48 = -44, is
 * 10 high and grows to 96 - 8 = 88.
 */
const BAR = [96, 18] as const;
/**
 * PipRow starts anew after the last pip, so with five the sixth strike puts them out and sets off
 * the flash.
 */
const PIPS = 5;
/**
 * Chosen by index for both rune effect and medal, so there must be one for each of ELEMENTS, in
 * the same order.
 */
const tones = ['gold', 'green', 'blue', 'red', 'orange'] as const;

/** Clockwise, the first one on top. */
const places = ELEMENTS.map((_, i) => {
  // Starts at a quarter turn, which is straight up, and goes down from there. With five elements a
  // step is 72 degrees: index 0 lands on [0, 256], index 1 at 18 degrees on [243, 79].
  const angle = Math.PI / 2 - (i * 2 * Math.PI) / ELEMENTS.length;
  return [Math.round(Math.cos(angle) * RADIUS), Math.round(Math.sin(angle) * RADIUS)] as const;
});

const effect = (name: string, path: string, scale: number): PrefabNode =>
  node(name, { scale }, comp(SpinePlayer, { source: ResPath.effectPath(path) }));

/**
 * Centres the row on its parent: the five pips stand at -36, -18, 0, 18 and 36.
 */
const pip = (name: string) => (_: unknown, i: number) =>
  node(`${name}${i}`, { at: [(i - (PIPS - 1) / 2) * 18, 0], size: [16, 16] }, plate('ui/common/bar_green'));

function seat(element: string, i: number): PrefabNode {
  const name = `element${i}`;
  const pips = Array.from({ length: PIPS }, pip(`${name}Pip`));
  return node(
    name,
    { at: places[i] },
    comp(ElementSeat, {
      medal: ref(`${name}Medal`),
      glow: ref(`${name}Glow`, SpinePlayer),
      sparks: ref(`${name}Sparks`, SpinePlayer),
      pips: ref(`${name}Pips`, PipRow),
      flash: ref(`${name}Flash`, SpinePlayer),
      gauge: ref(`${name}Gauge`, ProgressBar),
    }),
    effect(`${name}Glow`, `rune_${tones[i]}`, 1.5),
    node(
      `${name}Medal`,
      { scale: 1.15 },
      picture(`ui/soul/btn_round_${tones[i]}`),
      outlined(`${name}Text`, element, { at: [0, 2], fontSize: 42 }),
    ),
    effect(`${name}Sparks`, 'burst_gold', 0.5),
    effect(`${name}Flash`, 'burst_gold', 0.9),
    node(
      `${name}Gauge`,
      { at: [0, -62], size: BAR, active: false },
      plate('ui/common/bar_bg'),
      comp(ProgressBar, { bar: ref(`${name}Fill`), length: BAR[0] - 8 }),
      node(
        `${name}Fill`,
        { at: [4 - BAR[0] / 2, 0], size: [0, BAR[1] - 8], anchor: [0, 0.5] },
        plate('ui/common/bar_yellow'),
      ),
    ),
    node(
      `${name}Pips`,
      { at: [0, 62], active: false },
      comp(PipRow, { pips: pips.map(({ name }) => ref(name)) }),
      ...pips,
    ),
  );
}

/** The five elements, "element0" to "element4", around whatever takes up souls. */
export const elementRing = (props: NodeProps, ...centre: PrefabNode[]): PrefabNode =>
  node(
    'ring',
    props,
    node(
      'circle',
      { at: [0, -130], scale: 2.2 },
      comp(SpinePlayer, { source: ResPath.effectPath('circle_purple'), defaultAction: 'idle1' }),
    ),
    ...centre,
    ...ELEMENTS.map(seat),
  );
