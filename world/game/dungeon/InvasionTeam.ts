import { copyOf } from '../hero/heroCopies';
import { Heroes, TEAM_SIZE } from '../hero/heroes';
import type { Player } from '../server/Player';

/** Uuids; the first one stands on place 1. Empty places are empty texts. */
type Team = readonly string[];

/** All of a player's heroes as they were when the run began, with what they wore. */
export class InvasionTeam {
  private copies: (ReturnType<typeof copyOf> & { isAlive: boolean })[] = [];

  constructor(private readonly player: Player) {}

  get all() {
    return this.copies;
  }

  /** Those who fight. */
  get placed() {
    return this.copies.flatMap(({ hero }) => (hero.pos ? hero : []));
  }

  /** False when they can't stand together. */
  gather(team: Team): boolean {
    const before = this.copies;
    this.copies = this.player.get(Heroes).all.map(({ uuid }) => ({ ...copyOf(this.player, uuid), isAlive: true }));
    const canFight = this.arrange(team);
    if (!canFight) this.copies = before;
    return canFight;
  }

  /** The same for heroes who fight already. */
  arrange(team: Team): boolean {
    const areThere = team.every(uuid => !uuid || this.copies.some(({ hero }) => hero.uuid === uuid));
    if (!team.some(Boolean) || !areThere || !this.player.get(Heroes).fitTogether(team)) return false;
    for (const { hero } of this.copies) hero.pos = team.indexOf(hero.uuid) + 1;
    return true;
  }

  /** Onto the first free place. */
  place(uuid: string): boolean {
    const free = this.team.indexOf('');
    return free >= 0 && this.arrange(this.team.with(free, uuid));
  }

  /** Without another one the place stays empty. Those who both fight already change places. */
  replace(uuid: string, other = ''): boolean {
    const { team } = this;
    const places = [uuid, other].map(each => (each ? team.indexOf(each) : -1));
    if (places[1]! >= 0) team[places[1]!] = uuid;
    if (places[0]! >= 0) team[places[0]!] = other;
    return this.arrange(team);
  }

  private get team(): string[] {
    return Array.from({ length: TEAM_SIZE }, (_, i) => this.placed.find(({ pos }) => pos === i + 1)?.uuid ?? '');
  }

  dismiss(): void {
    this.copies = [];
  }
}
