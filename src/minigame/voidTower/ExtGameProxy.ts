import { RegisterClass } from '../../core/base/RegisterClass';
import { single } from '../../core/base/single';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { RewardParser } from '../../net/entity/RewardParser';
import { RegisterProxy } from '../../net/session/NetProxyRegistry';
import { NetSession } from '../../net/session/NetSession';
import { ServerProxy } from '../../net/session/ServerProxy';
import { ExtGameMsg } from './ExtGameMsg';
import { type PassedLayer, VoidTowerModule } from './VoidTowerModule';

@RegisterProxy
@RegisterClass('ExtGameProxy')
export class ExtGameProxy extends ServerProxy<typeof ExtGameMsg> {
  static get Ins() {
    return single(ExtGameProxy);
  }

  constructor() {
    super(ExtGameMsg, {
      getLevel: ({ id }) => VoidTowerModule.Ins.onLevel(id),
      reportPass({ err, reward, id }, [layer]) {
        VoidTowerModule.Ins.unanswered.settle(layer as PassedLayer);
        if (err > 0) {
          NetSession.Ins.onServerError(ExtGameMsg.id, ExtGameMsg.commands.reportPass.in.cmd, err);
          return;
        }
        RewardParser.Ins.apply(reward, undefined, true, true, { layer: ViewLayerType.ExtGame });
        VoidTowerModule.Ins.setLevel(id);
      },
    });
  }

  requestLevel(): void {
    this.send('getLevel');
  }

  reportPass(layer: PassedLayer): void {
    this.send('reportPass', layer, [layer]);
  }
}
