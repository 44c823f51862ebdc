import { Vec3Value } from '../data/Vec3Value';

/** Where the player tapped. */
export class CmdVo {
  constructor(readonly pos = new Vec3Value()) {}

  clone(): CmdVo {
    return new CmdVo(this.pos.clone());
  }
}
