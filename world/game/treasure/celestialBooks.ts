import type { Thing } from '../../../src/bag/item/ItemTable';
import { listOf } from '../../../src/core/base/readJson';
import { EntityType } from '../../../src/data/EntityType';
import { levelOfExp, skillsOfBook, starRow, stepsCost } from '../../../src/treasure/book/bookRules';
import {
  CelestialBookGradeTable,
  CelestialBookLevelTable,
  CelestialBookRefineTable,
  CelestialBookStarTable,
  CelestialBookTable,
} from '../../../src/treasure/book/bookTables';
import { CelestialBookMsg } from '../../../src/treasure/book/CelestialBookMsg';
import { filled } from '../../tables/filled';
import { Heroes } from '../hero/heroes';
import { Summoner } from '../player/summoner';
import { answers } from '../server/answers';
import type { Player } from '../server/Player';
import { charge, give, keeps } from '../things';

interface Book {
  readonly code: number;
  /** Who studies it. */
  heroUuid: string;
  starLv: number;
}

const REFUSED = { err: 1 };
/** Of the client's error texts. */
const TOO_FEW_ITEMS = { err: 10006 };

const tables = [
  CelestialBookTable,
  CelestialBookLevelTable,
  CelestialBookGradeTable,
  CelestialBookStarTable,
  CelestialBookRefineTable,
];

/** A player's celestial books. Level and refinement belong to all of them. */
export class CelestialBooks {
  readonly info = { level: 1, refine: 0, vehicles: [] as Book[] };

  constructor() {
    for (const table of tables) filled<object>(table);
  }

  find(code: number): Book | undefined {
    return this.info.vehicles.find(book => book.code === code);
  }

  private ofHero(heroUuid: string): Book | undefined {
    return this.info.vehicles.find(book => book.heroUuid === heroUuid);
  }

  add(code: number): Book {
    const book = { code, heroUuid: '', starLv: 0 };
    this.info.vehicles.push(book);
    return book;
  }

  /** The hero puts down what it has studied and takes the book, if any, from whoever had it. Gives what has changed. */
  wear(book: Book | undefined, heroUuid: string): Book[] {
    const before = this.ofHero(heroUuid);
    if (before) before.heroUuid = '';
    if (book) book.heroUuid = heroUuid;
    return [...new Set([before, book])].flatMap(each => each ?? []);
  }

  /** For players who have come further: each of these heroes studies a book. */
  dress(heroUuids: readonly string[], level: number, starLv: number): void {
    const codes = CelestialBookTable.store.getKeys().map(Number);
    for (const [i, heroUuid] of heroUuids.entries()) Object.assign(this.add(codes[i]!), { heroUuid, starLv });
    this.info.level = level;
  }

  attrsOf(heroUuid: string) {
    const book = this.ofHero(heroUuid);
    if (!book) return [];
    const { level, refine } = this.info;
    const rows = [
      CelestialBookLevelTable.get(level),
      CelestialBookRefineTable.get(refine),
      starRow(book.code, book.starLv),
    ];
    return rows.flatMap(row => listOf(row?.attrs));
  }

  skillsOf(heroUuid: string): number[] {
    const book = this.ofHero(heroUuid);
    const skills = book ? skillsOfBook(book.code, book.starLv) : [];
    return skills.filter(({ level }) => level <= levelOfExp(this.info.level)).map(({ skillId }) => skillId);
  }
}

/** The player pays, the books get better, and so do those who study them. What has no price can't get better. */
function improve(player: Player, price: readonly Thing[], change: (books: CelestialBooks) => void) {
  if (!price.length) return REFUSED;
  const cost = charge(player, price);
  if (!cost) return TOO_FEW_ITEMS;
  const books = player.get(CelestialBooks);
  change(books);
  for (const { heroUuid } of books.info.vehicles) player.get(Heroes).onGearChanged(heroUuid);
  return { cost, bookInfo: books.info };
}

export const celestialBooks = answers(CelestialBookMsg, {
  info: (_request, player) => ({ bookInfo: player.get(CelestialBooks).info }),
  levelUp({ lv }, player) {
    const price = stepsCost(player.get(CelestialBooks).info.level, lv);
    return improve(player, price, ({ info }) => (info.level += lv));
  },
  starUp({ code }, player) {
    const book = player.get(CelestialBooks).find(code);
    return improve(player, listOf(book && starRow(code, book.starLv)?.cost), () => book!.starLv++);
  },
  refine({ lv }, player) {
    const row = CelestialBookRefineTable.get(player.get(CelestialBooks).info.refine);
    return improve(player, lv === 1 ? listOf(row?.cost) : [], ({ info }) => info.refine++);
  },
  wear({ code, heroUuid }, player) {
    const books = player.get(CelestialBooks);
    const book = books.find(code);
    if ((code && !book) || !player.get(Heroes).find(heroUuid)) return REFUSED;
    const readers = new Set([heroUuid, book?.heroUuid ?? '']);
    const vehicles = books.wear(book, heroUuid);
    for (const uuid of readers) player.get(Heroes).onGearChanged(uuid);
    return { bookInfo: { ...books.info, vehicles } };
  },
  show({ code }, player) {
    if (!code || player.get(CelestialBooks).find(code)) show(player, code);
  },
});

/** The player's own figure carries the book, or none. */
function show(player: Player, code: number): void {
  const { info } = player.get(Summoner);
  info.shownBook = code;
  player.afterAnswer(() => player.push(CelestialBookMsg, 'shown', { summonerInfo: info }));
}

/** Nobody has a book twice: another one stays the item that it would be made of. */
keeps(EntityType.CelestialBook, {
  knows: code => filled(CelestialBookTable).get(code) !== undefined,
  add(player, code, num) {
    const books = player.get(CelestialBooks);
    const spare = books.find(code) ? num : num - 1;
    const items = spare ? give(player, listOf(CelestialBookTable.get(code)?.activateCost), spare) : {};
    if (spare === num) return items;
    const vehicles = [books.add(code)];
    if (!player.get(Summoner).info.shownBook) show(player, code);
    return { ...items, vehicles };
  },
});
