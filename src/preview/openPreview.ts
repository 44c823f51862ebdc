import { ViewLayerType } from '../core/enums/ViewLayerType';
import { TickMgr } from '../core/time/TickMgr';
import { Component } from '../engine/Component';
import { Widget } from '../engine/components/Widget';
import { engine } from '../engine/Engine';
import { Node } from '../engine/Node';
import '../features';
import { sampleOf } from '../ui/view/samples';
import { UIMgr } from '../ui/view/UIMgr';

/** Game time, without the game. */
class Ticker extends Component {
  override update(dt: number): void {
    TickMgr.Ins.tick(dt);
  }

  override lateUpdate(dt: number): void {
    TickMgr.Ins.lateTick(dt);
  }
}

/** Shows one registered view on its own, with its sample arguments. */
export function openPreview(name: string): void {
  const { width, height } = engine.screen.window;
  engine.setDesignSize(720, 1280, width / height <= 720 / 1280 ? 'width' : 'height');
  const root = new Node('preview');
  Object.assign(root.addComponent(Widget), { left: 0, right: 0, top: 0, bottom: 0 });
  root.addComponent(Ticker);
  engine.root.addChild(root);
  UIMgr.Ins.init(root, '', 720, 1280, 60);
  UIMgr.Ins.open(name, ViewLayerType.Window, sampleOf(name));
}
