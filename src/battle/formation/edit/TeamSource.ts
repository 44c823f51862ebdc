import { refusePartner } from '../board/refusePartner';
import type { TeamBoardData, TeamChange, TeamHeroItem, TeamMap } from '../board/TeamHeroItem';

type Snapshot = ReturnType<TeamHeroItem['snapshot']>;

/** A team as the team editor knows it. What the player wants is asked of the server, whose answer changes the team. */
export interface TeamSource {
  /** The uuids of all heroes, in an order that stays while the editor is open. */
  readonly order: readonly string[];
  posMap(): TeamMap;
  /** The number of the team that has the hero; 0 is the main team. */
  teamOfHero(uuid: string): number | undefined;
  powerText(): string;

  // Wishes, before anything happens.
  requestPut(uuid: string, freePos: number): void;
  requestRemove(uuid: string): void;
  onLongPress?(uuid: string): void;

  // What has been decided.
  onPut(uuid: string, snapshot: Snapshot, change?: TeamChange): void;
  onRemove(uuid: string, change?: TeamChange): void;
  onMove(from: number, to: number, snapshot: Snapshot): void;
}

/** For a board that edits the team. */
export const boardDataOf = (source: TeamSource, board: TeamHeroItem): TeamBoardData => ({
  get teamMap() {
    return source.posMap();
  },
  onPut: (uuid, change) => source.onPut(uuid, board.snapshot(), change),
  onRemove: (uuid, change) => source.onRemove(uuid, change),
  onMove: (from, to) => source.onMove(from, to, board.snapshot()),
  askPut(uuid, freePos) {
    if (!refusePartner(board, uuid)) source.requestPut(uuid, freePos);
  },
  askRemove: uuid => source.requestRemove(uuid),
});
