import { randomUUID } from 'node:crypto';
import { listOf } from '../../../src/core/base/readJson';
import { EntityType } from '../../../src/data/EntityType';
import { SummonerSkinTable } from '../../../src/data/tables/SummonerSkinTable';
import { VirtualItemType } from '../../../src/data/VirtualItemType';
import { SkinMsg } from '../../../src/player/summoner/SkinMsg';
import { now } from '../../clock';
import { filled } from '../../tables/filled';
import { HeroBook } from '../hero/heroBook';
import { Heroes } from '../hero/heroes';
import { answers } from '../server/answers';
import type { Player } from '../server/Player';
import { charge, give, keeps } from '../things';
import { Summoner } from './summoner';

const REFUSED = { err: 1 };

/** What the player's summoner can wear. Everybody begins with the same. */
export class SummonerSkins {
  readonly skinList: { uuid: string; code: number; pos: number }[] = [];
  readonly owned: { code: number; num: number; dt: number }[] = [];
  readonly claimed: number[] = [];

  constructor() {
    const first = filled(SummonerSkinTable).store.find(({ defaultSkin }) => defaultSkin === 1)!;
    this.add(first.code).pos = 1;
  }

  /** For all heroes, of each that the player has. */
  get attrs() {
    return this.owned.flatMap(({ code }) => listOf(rowOf(code)?.attrs));
  }

  has(code: number): boolean {
    return this.owned.some(skin => skin.code === code);
  }

  /** Nobody has one twice. */
  add(code: number) {
    const known = this.skinList.find(skin => skin.code === code);
    if (known) return known;
    const skin = { uuid: randomUUID(), code, pos: 0 };
    this.skinList.push(skin);
    this.owned.push({ code, num: 1, dt: now() });
    return skin;
  }
}

const rowOf = (code: number) => filled(SummonerSkinTable).get(code);

export function wearSkin(player: Player, code: number): void {
  for (const skin of player.get(SummonerSkins).skinList) skin.pos = Number(skin.code === code);
  player.get(Summoner).info.skin = code;
}

export const skins = answers(SkinMsg, {
  skinList(_request, player) {
    const { skinList, owned, claimed } = player.get(SummonerSkins);
    return { skinList, owned, claimed };
  },
  skinWear({ uuid }, player) {
    const { skinList } = player.get(SummonerSkins);
    const worn = skinList.find(skin => skin.uuid === uuid);
    if (!worn) return REFUSED;
    wearSkin(player, worn.code);
    return { summoner: player.get(Summoner).info, skinList };
  },
  skinActivate({ id: code }, player) {
    const costs = rowOf(code)?.consume ?? [];
    const spent = costs.length && !player.get(SummonerSkins).has(code) && charge(player, costs);
    return spent ? { gained: give(player, [[EntityType.SummonerSkin, code, 1]]), spent } : REFUSED;
  },
  skinCollect({ id: code }, player) {
    const { claimed } = player.get(SummonerSkins);
    if (claimed.includes(code) || !player.get(SummonerSkins).has(code)) return REFUSED;
    claimed.push(code);
    const num = rowOf(code)?.collectExp ?? 0;
    player.get(HeroBook).starExp += num;
    return { gained: { exp: [{ kind: EntityType.Exp, code: VirtualItemType.Virtual3, num }] }, claimed };
  },
});

keeps(EntityType.SummonerSkin, {
  knows: code => rowOf(code) !== undefined,
  add(player, code) {
    const skins = player.get(SummonerSkins);
    const skin = skins.add(code);
    player.get(Heroes).onAllGrown();
    player.push(SkinMsg, 'skinPush', { owned: skins.owned.filter(owned => owned.code === code) });
    return { skins: [skin] };
  },
});
