import { comp, type NodeProps, node, type PrefabComponent, type PrefabNode, ref } from '../../engine/prefab';
import { heroModel } from '../../hero/model/heroModelPrefab';
import { SpineModelComponent } from '../../ui/common/model/SpineModelComponent';
import { SpinePlayer } from '../../ui/widgets/SpinePlayer';
import { SummonerBookSpine } from './SummonerBookSpine';

/** For a node whose figure, a child of that name, can carry a book. The lights go before and behind it: `bookLight`. */
export const bookSpine = (figure: string): PrefabComponent =>
  comp(SummonerBookSpine, {
    behind: ref('bookBehind', SpinePlayer),
    before: ref('bookBefore', SpinePlayer),
    figure: ref(figure, SpineModelComponent),
  });

export const bookLight = (name: 'bookBehind' | 'bookBefore', props: NodeProps): PrefabNode =>
  node(name, props, comp(SpinePlayer));

/** The player's own figure, a `HeroSpine`, with the book that it carries. */
export const bookFigure = (name: string, props: NodeProps = {}): PrefabNode =>
  node(
    `${name}WithBook`,
    props,
    bookSpine(name),
    bookLight('bookBehind', { at: [0, 110] }),
    heroModel(name),
    bookLight('bookBefore', { at: [0, 40] }),
  );
