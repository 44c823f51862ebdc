import { page } from '../activity/hall/ActGroupView.prefab';
import { BaseActView } from '../activity/view/BaseActView';
import { loadTables } from '../boot/login/tables/loadTables';
import { TablePart } from '../boot/login/tables/TablePart';
import { makeJsonTolerant } from '../boot/login/tolerantJson';
import { fitDesign } from '../boot/start/fitDesign';
import { runStartScripts } from '../boot/start/startScripts';
import { ModuleRegistry } from '../core/base/ModuleRegistry';
import { ViewLayerType } from '../core/enums/ViewLayerType';
import { TickMgr } from '../core/time/TickMgr';
import { registerPrefabs } from '../engine/assets/prefabSource';
import { Component } from '../engine/Component';
import { Widget } from '../engine/components/Widget';
import { engine } from '../engine/Engine';
import { Node } from '../engine/Node';
import { classByName } from '../engine/registry';
import '../features';
import { sampleHeroes } from '../hero/sampleHeroes';
import { samplePlayer } from '../player/samplePlayer';
import { PopTipMgr } from '../ui/common/toast/PopTipMgr';
import { PopTipView } from '../ui/common/toast/PopTipView';
import { sampleOf } from '../ui/view/samples';
import { frameWideScreens } from '../ui/view/top/SideFrameView';
import { UIMgr } from '../ui/view/UIMgr';
import './HeroChoiceGallery';
import './HeroGallery';
import './SpiritGallery';
import './WidgetGallery';

registerPrefabs(import.meta.glob('./*.prefab.ts', { eager: true }));

/** Game time, without the game. */
class Ticker extends Component {
  override update(dt: number): void {
    TickMgr.Ins.tick(dt);
  }

  override lateUpdate(dt: number): void {
    TickMgr.Ins.lateTick(dt);
  }
}

/** Shows one registered view on its own, with its sample arguments and the world's data tables, but without a login. */
export async function openPreview(name: string): Promise<void> {
  await runStartScripts();
  makeJsonTolerant();
  for (const part of [TablePart.Login, TablePart.Config]) await new Promise(loaded => loadTables(part, loaded));
  fitDesign();
  const root = new Node('preview');
  engine.root.addChild(root);
  root.addComponent(Ticker);
  root.setSize(720, 1280);
  const isHallPage = classByName(name)?.prototype instanceof BaseActView;
  const room = isHallPage ? page : { top: 0, bottom: 0 };
  const widget = Object.assign(root.addComponent(Widget), { centerX: 0, ...room });
  widget.align();
  UIMgr.Ins.init(root, '', root.width, root.height, 60);
  frameWideScreens();
  PopTipMgr.Ins.init(PopTipView, UIMgr.Ins);
  ModuleRegistry.Ins.init();
  samplePlayer();
  sampleHeroes();
  UIMgr.Ins.open(name, ViewLayerType.Window, sampleOf(name));
}
