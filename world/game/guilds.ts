/** The guild that a player belongs to. */
export class Membership {
  guild?: { id: number; name: string };
}
