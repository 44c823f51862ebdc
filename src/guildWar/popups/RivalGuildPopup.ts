/*
 * Shows the guild given in the args at once and its members as soon as they have been loaded. The
 * request goes out when the window is shown and again at each refresh while it is. The answer
 * comes as an event of GuildModule and not as a result of the call, and showMembers then sorts the
 * members and fills the list.
 */
import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { NumFormat } from '../../core/text/NumFormat';
import { GuildBanner } from '../../guild/GuildBanner';
import { GuildModule } from '../../guild/GuildModule';
import { GuildModuleEventType } from '../../guild/GuildModuleEventType';
import { GuildMember } from '../../guild/GuildMsg';
import { GuildPopupBase } from '../../guild/GuildPopupBase';
import { GuildProxy } from '../../guild/GuildProxy';
import { ProtoCodec } from '../../net/message/ProtoCodec';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { ScrollListView } from '../../ui/list/ScrollListView';
import { sampleArgs } from '../../ui/view/samples';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { GuildWarModule } from '../GuildWarModule';
import { sampleWar } from '../sampleWar';
import type { RivalGuildArgs } from '../windowArgs';
import type { RivalMemberRow } from './RivalMemberRow';

/** Whom the player's guild meets in this round. */
@RegisterClass('RivalGuildPopup')
export class RivalGuildPopup extends GuildPopupBase<RivalGuildArgs> {
  private readonly closeBtn = this.c('closeBtn', ColorBtn);
  private readonly banner = this.c('banner', GuildBanner);
  private readonly guildName = this.c('guildName', GameLabel);
  private readonly guildServer = this.c('guildServer', GameLabel);
  private readonly guildPower = this.c('guildPower', GameLabel);
  private readonly list = this.c('members', ScrollListView<RivalMemberRow>);

  override onOpen(): void {
    // Removes the rows of an earlier opening, which would otherwise stand below this guild's name
    // until the answer comes.
    this.list.items = [];
  }

  protected override onShow(): void {
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
    this.listen(GuildModule.Ins, GuildModuleEventType.GuildMembersLoaded, (_, [members]: [readonly GuildMember[]]) =>
      this.showMembers(members),
    );
    // Has to follow the listening: the sample's request answers within the call itself, and that
    // event would be missed.
    this.ask();
  }

  override refresh(): void {
    const { guild } = this.args;
    this.banner.show(guild);
    this.guildName.string = guild.name;
    this.guildServer.string = guild.serverName;
    this.guildPower.string = NumFormat.formatNum(guild.power, '战力：');
    // A refresh before the window is shown leaves the request to onShow.
    if (this.isShown) this.ask();
  }

  private ask(): void {
    GuildProxy.Ins.requestGuildMembers({ guildId: this.args.guild.id });
  }

  private showMembers(members: readonly GuildMember[]): void {
    // A member without player data counts as 0 and so sorts to the end.
    const power = ({ player }: GuildMember) => Number(player?.power ?? 0);
    // Sorts a copy, since the array belongs to the event and other listeners may use it. Members
    // of equal power keep their order.
    const strongest = members.toSorted((a, b) => power(b) - power(a));
    // Places are counted from 1 after the sorting: powers of 50, 90 and 70 become 90, 70 and 50
    // with places 1, 2 and 3.
    this.list.updateItems(strongest.map((info, i) => ({ info, index: i + 1 })));
  }
}

sampleArgs(RivalGuildPopup, () => {
  sampleWar();
  const { guild, routes = [] } = GuildWarModule.Ins.enemy!;
  // Gathers the fighters of all the enemy's lanes into one list, in the shape in which members are
  // loaded.
  const members = routes.flatMap(({ units = [] }) =>
    units.map(({ role }) => ProtoCodec.create(GuildMember, { player: role })),
  );
  // Takes the place of the real request, so the sample gets its members through the same event but
  // without a server.
  GuildProxy.Ins.requestGuildMembers = () =>
    void GuildModule.Ins.emit(GuildModuleEventType.GuildMembersLoaded, members);
  return { guild: { ...guild!, serverName: '青云' } };
});
