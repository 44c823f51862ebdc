/*
 * Keeps the skins a player owns and answers the messages to buy them, wear them and enter them in
 * the handbook. Who wears a skin is stored on the skin, and the hero's dermaCode is derived from
 * that; dress is where both change together. New skins arrive through give, which reaches add by
 * way of the registration at the end.
 */
import { randomUUID } from 'node:crypto';
import { EntityType } from '../../../src/data/EntityType';
import { VirtualItemType } from '../../../src/data/VirtualItemType';
import { HeroSkinMsg } from '../../../src/hero/skin/HeroSkinMsg';
import { HeroSkinTable } from '../../../src/hero/skin/HeroSkinTable';
import { filled } from '../../tables/filled';
import { answers } from '../server/answers';
import type { Player } from '../server/Player';
import { charge, give, keeps } from '../things';
import { HeroBook } from './heroBook';
import { Heroes, type KeptHero, kindOf } from './heroes';

const REFUSED = { err: 1 };

/** What the player's heroes can wear. */
export class HeroSkins {
  /**
   * An empty heroUuid means that nobody wears the skin.
   */
  readonly skins: { uuid: string; code: number; heroUuid: string }[] = [];
  /** In the handbook. */
  readonly activeIds: number[] = [];

  find(uuid: string) {
    return this.skins.find(skin => skin.uuid === uuid);
  }

  has(code: number): boolean {
    return this.skins.some(skin => skin.code === code);
  }

  add(code: number) {
    const skin = { uuid: randomUUID(), code, heroUuid: '' };
    this.skins.push(skin);
    return skin;
  }
}

const rowOf = (code: number) => filled(HeroSkinTable).get(code);

export const heroSkins = answers(HeroSkinMsg, {
  getSkinInfo(_request, player) {
    const { skins, activeIds } = player.get(HeroSkins);
    return { skins, activeIds };
  },
  unlockSkin({ code }, player) {
    const costs = rowOf(code)?.costs ?? [];
    // A skin without costs in the table can't be bought, and neither can one whose code the player
    // already has.
    const cost = costs.length && !player.get(HeroSkins).has(code) && charge(player, costs);
    return cost ? { reward: give(player, [[EntityType.HeroSkin, code, 1]]), cost } : REFUSED;
  },
  putOnSkin({ uuid, heroUuid }, player) {
    const skin = player.get(HeroSkins).find(uuid);
    const hero = player.get(Heroes).find(heroUuid);
    // A skin fits only heroes of the kind named in its row.
    if (!skin || !hero || rowOf(skin.code)?.heroKind !== kindOf(hero)) return REFUSED;
    return dress(player, hero, skin.uuid);
  },
  putDownSkin({ uuid, heroUuid }, player) {
    const hero = player.get(Heroes).find(heroUuid);
    // The skin has to be on this very hero, or the request is refused.
    return hero && player.get(HeroSkins).find(uuid)?.heroUuid === heroUuid ? dress(player, hero) : REFUSED;
  },
  activateSkinBook({ id: code }, player) {
    const skins = player.get(HeroSkins);
    if (!skins.has(code) || skins.activeIds.includes(code)) return REFUSED;
    skins.activeIds.push(code);
    const num = rowOf(code)?.bookScore ?? 0;
    player.get(HeroBook).starExp += num;
    // The experience was added to the handbook directly; this entry only reports it to the client.
    const exp = [{ kind: EntityType.Exp, code: VirtualItemType.Virtual3, num }];
    return { activeIds: skins.activeIds, reward: { exp } };
  },
});

/** From now on the hero wears that skin and no other one wears it; without one it has its own look. */
function dress(player: Player, hero: KeptHero, uuid = '') {
  const heroes = player.get(Heroes);
  const { skins } = player.get(HeroSkins);
  // Both the skin that the hero takes off and the one it puts on.
  const changed = skins.filter(skin => skin.heroUuid === hero.uuid || skin.uuid === uuid);
  // Has to be collected before the loop below overwrites who wore what. If A wears s1 and takes s2
  // from B, the set holds A and B; afterwards s1 is free, s2 is on A, and B's dermaCode falls back
  // to 0.
  const redressed = new Set([hero, ...changed.flatMap(({ heroUuid }) => heroes.find(heroUuid) ?? [])]);
  for (const skin of changed) skin.heroUuid = skin.uuid === uuid ? hero.uuid : '';
  for (const each of redressed) {
    each.dermaCode = skins.find(({ heroUuid }) => heroUuid === each.uuid)?.code ?? 0;
    heroes.tellOf(each);
    heroes.onGrown(each);
  }
  return { skins: changed };
}

// Lets charge-and-give code treat skins like other things: a code is known if it has a row, and
// each one added gets its own uuid.
keeps(EntityType.HeroSkin, {
  knows: code => rowOf(code) !== undefined,
  add: (player, code) => ({ heroSkins: [player.get(HeroSkins).add(code)] }),
});
