import { BattleType } from '../../../data/BattleType';
import { UIMgr } from '../../view/UIMgr';
import { MainMenuButton, MenuButtonEvent } from './MainMenuButton';
import { menuPort } from './menuPort';

/** The windows of the battle modes, with the battles that are fought in front of them. */
const modes: Readonly<Record<string, readonly BattleType[]>> = {
  DemonTowerView: [BattleType.DemonTower],
  DuelHallView: [BattleType.Duel],
  BossEventView: [BattleType.WorldBoss, BattleType.Calamity, BattleType.StarBoss],
  DemonCaveView: [BattleType.DemonCave],
  CanyonView: [BattleType.Canyon],
  QualifyingView: [BattleType.Qualifying],
  ProfTowerView: [BattleType.ProfTower],
  TowerEntryView: [BattleType.DemonTower, BattleType.ProfTower, BattleType.UnderworldTower],
};

/** Also the way back from a mode to the list of all, unless the player is fighting there. */
export class BattleMenuButton extends MainMenuButton {
  protected override onTap(): void {
    const isInMode = Object.entries(modes).some(
      ([view, battles]) => UIMgr.Ins.isOpen(view) && !battles.some(menuPort.isBattleRunning),
    );
    this.emit(MenuButtonEvent.Click, isInMode);
  }
}
