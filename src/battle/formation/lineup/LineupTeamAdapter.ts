/*
 * Lets a team editor work on one line-up, the one whose id the constructor gets. Places and power
 * are read from LineupModule on each call, so only the sort order is state of its own. The wishes
 * open popups or show a toast and change no slot themselves. Decided changes go through `change`,
 * which hands LineupModule a function from the old slots to the new ones, together with the source
 * of the change.
 */
import { ViewLayerType } from '../../../core/enums/ViewLayerType';
import { toast } from '../../../core/open/toast';
import { NumFormat } from '../../../core/text/NumFormat';
import { HeroModule } from '../../../hero/HeroModule';
import { sortedHeroes } from '../../../hero/list/heroOrder';
import { UIMgr } from '../../../ui/view/UIMgr';
import type { TeamSource } from '../edit/TeamSource';
import { LineupSaveSource } from './LineupEnum';
import { LineupModule } from './LineupModule';
import type { LineupSlot } from './lineupGear';

const open = (view: string, args: object) => void UIMgr.Ins.open(view, ViewLayerType.Window, args);

/** A line-up, for the team editor. */
export class LineupTeamAdapter implements TeamSource {
  private sorted?: readonly string[];

  constructor(private readonly teamId: number) {}

  get order(): readonly string[] {
    // A hero outside the line-up has no entry in the map and counts as place 0.
    const posOf = ({ uuid }: { uuid: string }) => this.posMap().get(uuid) ?? 0;
    // Sorted on the first read and then kept, so later changes of the line-up do not reorder the
    // heroes while this adapter lives.
    this.sorted ??= sortedHeroes(HeroModule.Ins.heroes, { posOf, by: ['level', 'starLevel'] }).map(({ uuid }) => uuid);
    return this.sorted;
  }

  posMap = () => LineupModule.Ins.posMap(this.teamId);
  powerText = () => NumFormat.formatNum(LineupModule.Ins.teamPower(this.teamId));
  teamOfHero = (uuid: string) => (this.posMap().has(uuid) ? this.teamId : undefined);

  /** From then on it no longer follows the main team. */
  fill(): void {
    LineupModule.Ins.fillFromMainTeam(this.teamId);
  }

  // ---------------------------------------------------------------- wishes

  requestPut(rightUuid: string, freePos: number): void {
    // Places count from 1, so a `freePos` of 0 means that the team is full.
    if (freePos) open('LineupResonancePopup', { teamId: this.teamId, rightUuid });
    else toast.show('已选满');
  }

  requestRemove(uuid: string): void {
    const leftUuid = LineupModule.Ins.mapUuidOf(this.teamId, uuid);
    open('LineupResonancePopup', { teamId: this.teamId, leftUuid, chooseItemInitUuid: uuid });
  }

  onLongPress(mainUuid: string): void {
    const { teamId } = this;
    // A hero that has no slot in this line-up opens nothing.
    if (LineupModule.Ins.lineupHeroOf(teamId, mainUuid)) open('LineupHeroPopup', { teamId, mainUuid });
  }

  // ---------------------------------------------------------------- what has been decided

  /** It comes without anything to wear. */
  onPut: TeamSource['onPut'] = (heroUuid, { uuidToPos }, { mapUuid = heroUuid } = { uuid: heroUuid }) => {
    // `uuidToPos` must already hold the new hero, as its place is read from there. Without a
    // `mapUuid` the hero stands with its own levels.
    const slot = { heroUuid, mapUuid, pos: uuidToPos.get(heroUuid)!, runeUuidInfos: [], fishUuidInfos: [] };
    this.change(LineupSaveSource.Resonance, slots => [...slots, slot]);
  };

  /** Who takes the place also takes what is worn there. Two heroes of the line-up change places. */
  onRemove: TeamSource['onRemove'] = (uuid, { replaceHeroUuid } = { uuid }) => {
    if (!replaceHeroUuid) {
      this.change(LineupSaveSource.Remove, slots => slots.filter(({ heroUuid }) => heroUuid !== uuid));
      return;
    }
    // Both directions are in the map, so one pass can swap two heroes without a temporary value.
    // If the newcomer is not in the line-up, the second entry matches no slot. Only `heroUuid`
    // changes, so place, `mapUuid` and gear stay with the slot.
    const successors = new Map([
      [uuid, replaceHeroUuid],
      [replaceHeroUuid, uuid],
    ]);
    this.change(LineupSaveSource.Swap, slots =>
      slots.map(slot => ({ ...slot, heroUuid: successors.get(slot.heroUuid) ?? slot.heroUuid })),
    );
  };

  onMove: TeamSource['onMove'] = (from, to) => {
    // Moving from 1 to 5 sends the slot at 1 to 5 and one at 5 to 1; if 5 is empty, only the first
    // changes.
    const targets = new Map([
      [from, to],
      [to, from],
    ]);
    this.change(LineupSaveSource.Move, slots =>
      slots.map(slot => ({ ...slot, pos: targets.get(slot.pos) ?? slot.pos })),
    );
  };

  private change(source: LineupSaveSource, change: (slots: readonly LineupSlot[]) => readonly LineupSlot[]): void {
    LineupModule.Ins.changeTeam(this.teamId, change, source);
  }
}
