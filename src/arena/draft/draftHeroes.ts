import { readJson } from '../../core/base/readJson';
import { AttrId } from '../../data/AttrId';
import { HeroTable } from '../../hero/HeroTable';
import { ProtoCodec } from '../../net/message/ProtoCodec';
import { Hero } from '../../net/records/Hero';
import { draftLevel } from './AbattoirHeroLevelTable';
import type { SCard } from './AbattoirMsg';

/** A card as lists and boards of heroes take it. Whoever is only offered has no uuid yet, and goes by the code. */
export function heroOf({ code, uuid = String(code), pos = 0 }: Pick<SCard, 'code'> & Partial<SCard>): Hero {
  return ProtoCodec.create(Hero, {
    uuid,
    code,
    pos,
    level: draftLevel(code),
    starLevel: HeroTable.get(code)?.initStar,
  });
}

/** In hundredths, by `AttrId`. */
export const attrsOf = ({ attrs, code }: SCard): Readonly<Partial<Record<AttrId, number>>> =>
  readJson<Partial<Record<AttrId, number>>>(attrs, `The attributes of the card ${code}`) ?? {};

/** What a team has together, and who stands for it: the first one of the highest level. */
export function strengthOf(cards: readonly SCard[]) {
  let [life, power] = [0, 0];
  let leader: SCard | undefined;
  for (const card of cards) {
    life += attrsOf(card)[AttrId.Life] ?? 0;
    power += card.power;
    if (draftLevel(card.code) > (leader ? draftLevel(leader.code) : 0)) leader = card;
  }
  return { life, power, leader };
}
