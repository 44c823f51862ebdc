import { BaseManager } from '../../core/base/BaseManager';
import { RegisterClass } from '../../core/base/RegisterClass';
import { RegisterManager } from '../../core/base/RegisterManager';
import { single } from '../../core/base/single';
import type { CoordinateInfo, CoordinateSync } from './CoordinateMsg';

/** Where other players are, as the server has told last. */
@RegisterManager
@RegisterClass('CoordinateModule')
export class CoordinateModule extends BaseManager {
  static get Ins() {
    return single(CoordinateModule);
  }

  private readonly infos = new Map<number, readonly CoordinateInfo[]>();

  syncInfos({ kind, infos = [] }: CoordinateSync): void {
    this.infos.set(kind, infos);
  }

  infosOf(kind: number): readonly CoordinateInfo[] {
    return this.infos.get(kind) ?? [];
  }

  override onLogout(): void {
    this.infos.clear();
  }
}
