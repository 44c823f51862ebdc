import { RegisterClass } from '../../core/base/RegisterClass';
import { single } from '../../core/base/single';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { RewardParser } from '../../net/entity/RewardParser';
import { RegisterProxy } from '../../net/session/NetProxyRegistry';
import { ServerProxy } from '../../net/session/ServerProxy';
import { ExtGameMsg } from './ExtGameMsg';
import { VoidTowerModule } from './VoidTowerModule';

@RegisterProxy
@RegisterClass('ExtGameProxy')
export class ExtGameProxy extends ServerProxy<typeof ExtGameMsg> {
  static get Ins() {
    return single(ExtGameProxy);
  }

  constructor() {
    super(ExtGameMsg, {
      getLevel: ({ id }) => VoidTowerModule.Ins.onLevel(id),
      reportPass({ reward, id }) {
        RewardParser.Ins.apply(reward, undefined, true, true, { layer: ViewLayerType.ExtGame });
        VoidTowerModule.Ins.setLevel(id);
      },
    });
  }

  requestLevel(): void {
    this.send('getLevel');
  }

  reportPass(msg: { id: number }): void {
    this.send('reportPass', msg);
  }
}
