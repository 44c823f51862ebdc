import { VoidTowerModule } from './VoidTowerModule';

/** For previews: a tower of rhythm games, of which one is passed. */
export function sampleVoidTower(): undefined {
  VoidTowerModule.Ins.towerId = 1;
  VoidTowerModule.Ins.setLevel(1);
}
