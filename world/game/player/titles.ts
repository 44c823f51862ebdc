import { randomUUID } from 'node:crypto';
import { listOf } from '../../../src/core/base/readJson';
import { EntityType } from '../../../src/data/EntityType';
import { TitleMsg } from '../../../src/player/title/TitleMsg';
import { TitleTable } from '../../../src/player/title/TitleTable';
import { now } from '../../clock';
import { filled } from '../../tables/filled';
import { expires } from '../expiry';
import { Heroes } from '../hero/heroes';
import { answers } from '../server/answers';
import type { Player } from '../server/Player';
import { charge, give, keeps } from '../things';
import { Summoner } from './summoner';

const REFUSED = { err: 1 };

/** What the player may call themselves. */
export class PlayerTitles {
  titleItems: { uuid: string; code: number; pos: number; expireTime: number }[] = [];

  /** For all heroes, of each that the player has. */
  get attrs() {
    return this.titleItems.flatMap(({ code }) => listOf(rowOf(code)?.attrs));
  }

  has(code: number): boolean {
    return this.titleItems.some(title => title.code === code);
  }

  /** Until then, or for ever. Who has it already has it for that time from now on. */
  add(code: number, expireTime = 0) {
    const known = this.titleItems.find(title => title.code === code);
    if (known) return Object.assign(known, { expireTime });
    const title = { uuid: randomUUID(), code, pos: 0, expireTime };
    this.titleItems.push(title);
    return title;
  }
}

const rowOf = (code: number) => filled(TitleTable).get(code);

/** 0 takes it off. */
export function wearTitle(player: Player, code: number): void {
  for (const title of player.get(PlayerTitles).titleItems) title.pos = Number(title.code === code);
  player.get(Summoner).info.title = code;
}

export const titles = answers(TitleMsg, {
  titleList: (_request, player) => ({ titleItems: player.get(PlayerTitles).titleItems }),
  wearTitle({ uuid }, player) {
    const { titleItems } = player.get(PlayerTitles);
    const title = titleItems.find(title => title.uuid === uuid);
    if (uuid && !title) return REFUSED;
    wearTitle(player, title?.code ?? 0);
    return { summoner: player.get(Summoner).info, titleItems };
  },
  activateTitle({ id: code }, player) {
    const costs = rowOf(code)?.consume ?? [];
    const spent = costs.length && !player.get(PlayerTitles).has(code) && charge(player, costs);
    return spent ? { gained: give(player, [[EntityType.Title, code, 1]]), spent } : REFUSED;
  },
});

keeps(EntityType.Title, {
  knows: code => rowOf(code) !== undefined,
  add(player, code) {
    const title = player.get(PlayerTitles).add(code);
    player.get(Heroes).onAllGrown();
    return { titles: [title] };
  },
});

expires(player => {
  const titles = player.get(PlayerTitles);
  const left = titles.titleItems.filter(({ expireTime }) => !expireTime || expireTime > now());
  if (left.length === titles.titleItems.length) return;
  titles.titleItems = left;
  const { info } = player.get(Summoner);
  if (!titles.has(info.title)) info.title = 0;
  player.afterAnswer(() => player.push(TitleMsg, 'titlePush', { titleItems: left, summoner: info }));
  player.get(Heroes).onAllGrown();
});
