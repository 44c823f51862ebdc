/*
 * Draws one place of the chapter map: its stone, an arrow if the player can walk there, and a
 * picture of what lies on it. The event table turns the piece into a kind, which then picks a
 * chest with a backing or a sign. Each call of show with a place sets all these parts anew, so a
 * cell can be reused for any place.
 */
import { BaseComponent } from '../../../core/base/BaseComponent';
import { RegisterClass } from '../../../core/base/RegisterClass';
import { ResPath } from '../../../core/res/ResPath';
import { NumFormat } from '../../../core/text/NumFormat';
import { field } from '../../../engine/fields';
import type { Node } from '../../../engine/Node';
import { EntityFactory } from '../../../net/entity/EntityFactory';
import type { GameLabel } from '../../../ui/widgets/GameLabel';
import type { GameSprite } from '../../../ui/widgets/GameSprite';
import { NodeUtil } from '../../../ui/widgets/NodeUtil';
import type { SpinePlayer } from '../../../ui/widgets/SpinePlayer';
import { ChapterPieceKind } from '../../ChapterPieceKind';
import type { ChapterLook } from './chapterLooks';
import { ChapterEventTable } from './chapterTables';
import type { MapPlace } from './mapPlaces';

const { Box, BigBox, Shop, Lucky, Chose, GiftBag } = ChapterPieceKind;

/**
 * Kinds missing from this table and the next have neither chest nor backing.
 */
const chests: { readonly [kind in ChapterPieceKind]?: string } = {
  [Box]: ResPath.spinePath('way_chest_brown'),
  [BigBox]: ResPath.spinePath('way_chest_purple'),
};
const backings: { readonly [kind in ChapterPieceKind]?: string } = {
  [Box]: ResPath.commonPath('flare_gold'),
  [BigBox]: ResPath.commonPath('flare_purple'),
};
/** So far what lies here makes room for the player. */
const ASIDE = 34;

/** A place on the map of a chapter, with what lies there. */
@RegisterClass('ChapterMapCell')
export class ChapterMapCell extends BaseComponent {
  @field stone!: GameSprite;
  @field things!: Node;
  @field backing!: GameSprite;
  @field chest!: SpinePlayer;
  @field icon!: GameSprite;
  @field count!: GameLabel;
  @field arrow!: Node;
  place?: MapPlace;

  /** Without a place there is nothing. */
  show(place: MapPlace | undefined, look: ChapterLook): void {
    // The map reads this later to find the player's cell and the tapped place.
    this.place = place;
    this.node.active = place !== undefined;
    if (!place) return;
    const { piece, isHere, canWalk } = place;
    // If the table has no entry, kind 0 and an empty list stand in, and the things stay hidden.
    const { kind = 0, rewards = [] } = ChapterEventTable.get(piece?.[1] ?? 0) ?? {};
    const isFar = piece !== undefined && !isHere && !canWalk;
    this.stone.source = look.stone;
    this.arrow.active = canWalk;
    this.things.active = kind > 0;
    this.things.x = isHere ? ASIDE : 0;
    // A box out of reach loses its chest but keeps its backing and reward icon, which are greyed
    // with the whole cell.
    this.chest.source = (!isFar && chests[kind as ChapterPieceKind]) || '';
    this.backing.source = backings[kind as ChapterPieceKind] ?? '';
    // Only boxes show their content, and only the first reward: [1, 1, 200] finds its icon by the
    // two ones and gives 200 to the count.
    const [thing] = kind === Box || kind === BigBox ? rewards : [];
    this.icon.source = thing ? EntityFactory.Ins.createByType(thing[0], thing[1])!.icon : signOf(kind, look);
    this.count.string = thing ? NumFormat.formatNum(thing[2], 'x') : '';
    NodeUtil.setGrey(this.node, isFar);
  }
}

/**
 * A box gets here only without rewards, and then has no sign, like kind 0.
 */
function signOf(kind: ChapterPieceKind, look: ChapterLook): string {
  if (kind === Shop) return look.shop;
  if (kind === GiftBag) return look.giftBag;
  if (kind === Lucky) return ResPath.extPath('item', 'clover_green');
  return kind === Chose ? ResPath.commonPath('btn_help') : '';
}
