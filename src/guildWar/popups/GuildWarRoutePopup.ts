/*
 * Shows who holds one lane and lets a row send its member to another. Events of the war and of the
 * guild lead to a refresh, which builds the rows anew from the module's route. Choosing a lane in
 * the menu only sends a request; the rows stay as they are until an event brings the next refresh.
 * The member for whom the menu was opened is remembered, so that a refresh can tell whether the
 * menu still stands beside the right row.
 */
import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { configOf } from '../../core/tables/configOf';
import { GuildModule } from '../../guild/GuildModule';
import { GuildModuleEventType } from '../../guild/GuildModuleEventType';
import { GuildPopupBase } from '../../guild/GuildPopupBase';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { RowMenu } from '../../ui/common/menu/RowMenu';
import { ScrollListView } from '../../ui/list/ScrollListView';
import { sampleArgs } from '../../ui/view/samples';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { LaneType, lanes } from '../GuildWarConst';
import { GuildWarModule } from '../GuildWarModule';
import { GuildWarModuleEventType } from '../GuildWarModuleEventType';
import type { SRoute } from '../GuildWarMsg';
import { GuildWarProxy } from '../GuildWarProxy';
import { sampleWar } from '../sampleWar';
import type { RoutePopupArgs } from '../windowArgs';
import type { GuildWarMemberItem, RouteMemberData } from './GuildWarMemberItem';
import { laneTexts } from './laneTexts';

/**
 * A getter, so the limit is read at each refresh and not when the module loads. It is only
 * displayed here.
 */
const mostMembers = configOf('GuildWarRouteMax', 0);

/** Who of the guild fights on a lane, and in which order. As long as this can change, officers arrange it here. */
@RegisterClass('GuildWarRoutePopup')
export class GuildWarRoutePopup extends GuildPopupBase<RoutePopupArgs> {
  private readonly closeBtn = this.c('closeBtn', ColorBtn);
  private readonly titleLb = this.c('title', GameLabel);
  private readonly countLb = this.c('countLb', GameLabel);
  private readonly list = this.c('members', ScrollListView<GuildWarMemberItem>);
  private readonly menu = this.c('menu', RowMenu);
  /** For whom the menu was last opened. */
  private chosen?: RouteMemberData;

  /**
   * Whatever an earlier opening left behind, the window starts at the top of the list with no
   * menu.
   */
  override onOpen(): void {
    this.menu.close();
    this.list.scrollToIndex(0);
  }

  protected override onShow(): void {
    const { SelfChanged, DispatchMenu, PhaseChanged } = GuildWarModuleEventType;
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
    this.listen(GuildWarModule.Ins, SelfChanged, () => this.refresh());
    this.listen(GuildWarModule.Ins, PhaseChanged, () => this.close());
    this.listen(GuildModule.Ins, GuildModuleEventType.SelfChanged, () => this.refresh());
    // The row comes as the first entry of the event's argument array.
    this.listen(GuildWarModule.Ins, DispatchMenu, (_, [row]: [GuildWarMemberItem]) => this.offerLanes(row));
  }

  override refresh(): void {
    // A route without units counts as an empty lane: the count shows 0 and the list gets no rows.
    const { index: lane, units = [] } = this.route;
    this.titleLb.string = `${laneTexts[lane]}战况`;
    this.countLb.string = `${units.length} / ${mostMembers()}`;
    // Places are counted from 1, so the check below takes 1 off to find the same unit again.
    this.list.updateItems(units.map((unit, i): RouteMemberData => ({ index: i + 1, lane, unit })));
    // The menu stands beside a row, and that may be somebody else's now.
    if (this.chosen && roleOf(units[this.chosen.index - 1]) !== roleOf(this.chosen.unit)) this.menu.close();
  }

  /** As the server last told it. */
  private get route(): SRoute {
    // The args date from the opening. Their index still serves as the key, and their route is
    // shown only when the module has none for that lane.
    const { route } = this.args;
    return GuildWarModule.Ins.getRoute(route.index) ?? route;
  }

  /** To go to another one. */
  private offerLanes({ data, dispatchBtn }: GuildWarMemberItem): void {
    // The menu's index counts in this shortened list, not in lanes. With lanes A, B and C and B on
    // show, the list is A, C, and index 1 means C.
    const others = lanes.filter(lane => lane !== this.args.route.index);
    const labels = others.map(lane => `派往${laneTexts[lane]}`);
    // Kept for refresh: if this was row 2 and another role stands in row 2 afterwards, the menu
    // closes.
    this.chosen = data;
    this.menu.open(dispatchBtn.node, labels, index =>
      GuildWarProxy.Ins.dispatch({ roleId: roleOf(data.unit), index: others[index] }),
    );
  }
}

/**
 * Accepts undefined, because the list may have become shorter than the remembered place.
 */
const roleOf = (unit: RouteMemberData['unit'] | undefined) => unit?.role?.roleId;

// The sample war has to be set up first, since the route is then read from the module.
sampleArgs(GuildWarRoutePopup, () => {
  sampleWar();
  return { route: GuildWarModule.Ins.getRoute(LaneType.Mid)! };
});
