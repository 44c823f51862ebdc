import { toast } from '../../core/open/toast';
import { QualifyingModule } from './QualifyingModule';

/** For what the player can do only while a season runs. */
export function duringSeason(run: () => void): void {
  if (QualifyingModule.Ins.isSeasonOpen) run();
  else toast.show('赛季未开始');
}
