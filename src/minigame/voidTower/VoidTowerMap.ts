import { RegisterClass } from '../../core/base/RegisterClass';
import { ResPath } from '../../core/res/ResPath';
import { instantiate } from '../../engine/instantiate';
import type { Node } from '../../engine/Node';
import { type Tween, tween } from '../../engine/tween';
import { ItemGrid } from '../../ui/common/item/ItemGrid';
import { showData } from '../../ui/list/ListCell';
import { NodePanel } from '../../ui/view/NodePanel';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { TabBar } from '../../ui/widgets/TabBar';
import type { MiniGameStageRow } from './MiniGameStageTable';
import { VoidTowerEventType } from './VoidTowerEventType';
import { VoidTowerLayerItem } from './VoidTowerLayerItem';
import { VoidTowerLayerState, VoidTowerModule } from './VoidTowerModule';

/** The tower, a chapter at a time. What the next layer brings comes and goes beside it. */
@RegisterClass('VoidTowerMap')
export class VoidTowerMap extends NodePanel {
  private readonly scenery = this.c('scenery', GameSprite);
  private readonly tabBar = this.c('tabBar', TabBar);
  private readonly layers = this.g('layers');
  private readonly bubble = this.g('bubble');
  private readonly rewards = this.c('rewards', ItemGrid);
  private blinking?: Tween;
  /** How far the player was when the chapter was chosen. */
  private level?: number;

  protected override onInit(): void {
    this.tabBar.onSelect = () => this.refresh();
  }

  protected override onShow(): void {
    this.listen(VoidTowerModule.Ins, VoidTowerEventType.LevelChanged, this.showNext);
    this.blinking = tween(this.bubble)
      .set({ opacity: 0 })
      .to(0.5, { opacity: 255 }, { easing: 'backOut' })
      .delay(5)
      .to(0.5, { opacity: 0 }, { easing: 'backOut' })
      .delay(1)
      .repeatForever()
      .start();
    this.untilHidden(() => this.blinking?.stop());
  }

  override onOpen(): void {
    this.level = undefined;
    this.showNext();
  }

  /** The chapter with the layer to play next. Who looks at another one stays there until a layer is passed. */
  private showNext(): void {
    const { chapters, level } = VoidTowerModule.Ins;
    if (level !== undefined && level !== this.level) {
      this.level = level;
      const next = chapters.findIndex(({ layers }) => layers.some(({ id }) => id === level + 1));
      this.tabBar.selectedIndex = next < 0 ? chapters.length - 1 : next;
    }
    this.refresh();
  }

  override refresh(): void {
    const { chapters, level } = VoidTowerModule.Ins;
    this.tabBar.setData(chapters.map(({ name }) => ({ text: name })));
    const { selectedIndex } = this.tabBar;
    this.scenery.source = ResPath.uiPath(`bg/bg_void_night_${selectedIndex + 1}`);
    const rows = level === undefined ? [] : (chapters[selectedIndex]?.layers ?? []);
    const { children } = this.layers;
    while (children.length < rows.length) this.layers.addChild(instantiate(children[0]!));
    children.forEach((node, i) => {
      const row = rows[i];
      node.active = row !== undefined;
      if (!row) return;
      place(node, row);
      showData(node.getComponent(VoidTowerLayerItem)!, row);
    });
    const next = rows.find(row => VoidTowerModule.Ins.stateOf(row) === VoidTowerLayerState.NOW);
    this.bubble.active = next !== undefined;
    if (!next) return;
    place(this.bubble, next);
    this.rewards.things = next.rewards?.entites;
  }
}

function place(node: Node, { pos: [x = 0, y = 0] }: MiniGameStageRow): void {
  node.setPosition(x, y);
}
