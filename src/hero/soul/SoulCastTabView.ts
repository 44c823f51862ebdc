import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { FunctionOpenMgr } from '../../core/open/FunctionOpenMgr';
import { ResPath } from '../../core/res/ResPath';
import { FeatureId } from '../../data/FeatureId';
import { RedDotKey } from '../../data/RedDotKey';
import { SubViewHost } from '../../ui/view/SubViewHost';
import { sampleArgs } from '../../ui/view/samples';
import { View } from '../../ui/view/View';
import { NodeUtil } from '../../ui/widgets/NodeUtil';
import { ScaleButton } from '../../ui/widgets/ScaleButton';
import { TabBar } from '../../ui/widgets/TabBar';
import { SoulCastModule } from './SoulCastModule';
import { sampleCasting } from './sampleCasting';

export enum SoulCastTab {
  HeroSoulCast = 0,
  /** Treasures and divine weapons. */
  ToySoulCast = 1,
}

const tabs = [
  { text: '灵将铸魂', picture: 'icon/soul_cyan', fontFixedColor: '#92dbd0', notice: RedDotKey.GuildSoulCast },
  { text: '异宝铸魂', picture: 'icon/treasure_pink', fontFixedColor: '#ffb1df', notice: RedDotKey.GuildForgeGear },
];
const pages = ['SoulCastView', 'ToySoulCastView'];

/** 铸魂坊: heroes, treasures and divine weapons take up souls. */
@RegisterClass('SoulCastTabView')
export class SoulCastTabView extends View<{ initialTab?: SoulCastTab } | undefined> {
  override isFullScreen = true;
  private readonly host = this.c('host', SubViewHost);
  private readonly tabBar = this.c('tabBar', TabBar);
  private readonly closeBtn = this.c('closeBtn', ScaleButton);

  protected override onInit(): void {
    this.tabBar.onSelect = tab => this.showTab(tab);
  }

  override onOpen({ initialTab }: { initialTab?: SoulCastTab } = {}): void {
    const canCast = SoulCastModule.Ins.canCast;
    this.tabBar.setData(tabs.map(({ picture, ...tab }) => ({ ...tab, icon: ResPath.uiPath(picture) })));
    this.tabBar.node.active = canCast && canCastThings();
    this.tabBar.select(initialTab ?? (canCast ? SoulCastTab.HeroSoulCast : SoulCastTab.ToySoulCast));
  }

  protected override onShow(): void {
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
  }

  private showTab(tab: SoulCastTab): void {
    const page = pages[tab]!;
    if (!this.host.isOpen(page)) this.host.open(page);
    for (const [i, { node }] of this.tabBar.items.entries()) NodeUtil.setMaterialSwitch(node, i !== tab);
  }
}

const canCastThings = () =>
  [FeatureId.ToySoulCastFeature, FeatureId.MagicSoulCastFeature].some(
    feature => FunctionOpenMgr.Ins.checkOpen(feature, false).allow,
  );

sampleArgs(SoulCastTabView, () => void sampleCasting());
