import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { PopupView } from '../../ui/view/PopupView';
import { sampleArgs } from '../../ui/view/samples';
import { ExtGameProxy } from './ExtGameProxy';
import { sampleVoidTower } from './sampleVoidTower';
import { VoidTowerMap } from './VoidTowerMap';

/** The void tower as a pop-up, which can always be closed. */
@RegisterClass('VoidTowerPopup')
export class VoidTowerPopup extends PopupView {
  private readonly mapNode = this.g('map');
  private readonly closeBtn = this.c('closeBtn', ColorBtn);
  private readonly map = new VoidTowerMap();

  protected override onInit(): void {
    this.map.init(this.mapNode);
  }

  override onOpen(): void {
    this.map.onOpen();
    ExtGameProxy.Ins.requestLevel();
  }

  protected override onShow(): void {
    this.map.showRoot();
    this.untilHidden(() => this.map.hide());
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
  }

  override refresh(): void {
    this.map.refresh();
  }

  protected override onDestroy(): void {
    this.map.dispose();
  }
}

sampleArgs(VoidTowerPopup, sampleVoidTower);
