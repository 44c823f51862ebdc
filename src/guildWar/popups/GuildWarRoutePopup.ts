import { RegisterClass } from '../../core/base/RegisterClass';
import { ListViewEnum } from '../../core/enums/ListViewEnum';
import { TouchEventType } from '../../core/events/TouchEventType';
import { configOf } from '../../core/tables/configOf';
import { GuildModule } from '../../guild/GuildModule';
import { GuildModuleEventType } from '../../guild/GuildModuleEventType';
import { GuildPopupBase } from '../../guild/GuildPopupBase';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { LayoutListView } from '../../ui/list/LayoutListView';
import { ScrollListView } from '../../ui/list/ScrollListView';
import { sampleArgs } from '../../ui/view/samples';
import { DoubleTap } from '../../ui/widgets/DoubleTap';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { ScaleButton } from '../../ui/widgets/ScaleButton';
import { LaneType, lanes } from '../GuildWarConst';
import { GuildWarModule } from '../GuildWarModule';
import { GuildWarModuleEventType } from '../GuildWarModuleEventType';
import type { SRoute } from '../GuildWarMsg';
import { GuildWarProxy } from '../GuildWarProxy';
import { sampleWar } from '../sampleWar';
import type { RoutePopupArgs } from '../windowArgs';
import type { GuildWarMemberItem, RouteMemberData } from './GuildWarMemberItem';
import { laneTexts } from './laneTexts';

const mostMembers = configOf('GuildWarRouteMax', 0);

/** From the middle of the row's button down to that of the menu. */
const MENU_Y = -30;

/** Who of the guild fights on a lane, and in which order. As long as this can change, officers arrange it here. */
@RegisterClass('GuildWarRoutePopup')
export class GuildWarRoutePopup extends GuildPopupBase<RoutePopupArgs> {
  private readonly closeBtn = this.c('closeBtn', ColorBtn);
  private readonly titleLb = this.c('title', GameLabel);
  private readonly countLb = this.c('countLb', GameLabel);
  private readonly list = this.c('members', ScrollListView<GuildWarMemberItem>);
  private readonly menu = this.c('menu', LayoutListView);
  private readonly menuMask = this.c('menuMask', ScaleButton);
  /** Whose menu is open. */
  private chosen?: RouteMemberData | undefined;

  override onOpen(): void {
    this.closeMenu();
    this.list.scrollToIndex(0);
  }

  protected override onShow(): void {
    const { SelfChanged, DispatchMenu, PhaseChanged } = GuildWarModuleEventType;
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
    this.listen(GuildWarModule.Ins, SelfChanged, () => this.refresh());
    this.listen(GuildWarModule.Ins, PhaseChanged, () => this.close());
    this.listen(GuildModule.Ins, GuildModuleEventType.SelfChanged, () => this.refresh());
    this.listen(GuildWarModule.Ins, DispatchMenu, (_, [row]: [GuildWarMemberItem]) => this.toggleMenu(row));
    this.listen(this.menu.node, ListViewEnum.ItemSelected, this.dispatch);
    this.listen(this.menuMask, TouchEventType.Click, this.closeMenu);
  }

  override refresh(): void {
    const { index: lane, units = [] } = this.route;
    this.titleLb.string = `${laneTexts[lane]}战况`;
    this.countLb.string = `${units.length} / ${mostMembers()}`;
    this.list.updateItems(units.map((unit, i): RouteMemberData => ({ index: i + 1, lane, unit })));
    // The menu stands beside a row, and that may be somebody else's now.
    if (this.chosen && roleOf(units[this.chosen.index - 1]) !== roleOf(this.chosen.unit)) this.closeMenu();
  }

  /** As the server last told it. */
  private get route(): SRoute {
    const { route } = this.args;
    return GuildWarModule.Ins.getRoute(route.index) ?? route;
  }

  // ---------------------------------------------------------------- to another lane

  private toggleMenu({ data, dispatchBtn }: GuildWarMemberItem): void {
    if (this.chosen) {
      this.closeMenu();
      return;
    }
    this.chosen = data;
    this.menu.items = this.otherLanes.map(lane => ({ label: `派往${laneTexts[lane]}` }));
    this.menu.node.y = this.root!.toLocal(dispatchBtn.node.toWorld()).y + MENU_Y;
    this.showMenu(true);
  }

  private get otherLanes(): LaneType[] {
    return lanes.filter(lane => lane !== this.args.route.index);
  }

  private closeMenu(): void {
    this.chosen = undefined;
    this.showMenu(false);
  }

  private showMenu(isOpen: boolean): void {
    DoubleTap.Ins.noteTurn();
    this.menu.node.active = isOpen;
    this.menuMask.node.active = isOpen;
  }

  private dispatch(index: number): void {
    const roleId = roleOf(this.chosen?.unit);
    const lane = this.otherLanes[index];
    this.closeMenu();
    if (roleId && lane) GuildWarProxy.Ins.dispatch({ roleId, index: lane });
  }
}

const roleOf = (unit: RouteMemberData['unit'] | undefined) => unit?.role?.roleId;

sampleArgs(GuildWarRoutePopup, () => {
  sampleWar();
  return { route: GuildWarModule.Ins.getRoute(LaneType.Mid)! };
});
