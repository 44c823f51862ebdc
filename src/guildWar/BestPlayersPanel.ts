import type { PointLike } from '../engine/math';
import type { PlayerBrief } from '../net/records/PlayerBrief';
import type { HeadIconComponent } from '../player/head/HeadIconComponent';
import { LayoutListView } from '../ui/list/LayoutListView';
import { NodePanel } from '../ui/view/NodePanel';
import { DoubleTap } from '../ui/widgets/DoubleTap';
import { GuildWarModule } from './GuildWarModule';
import { GuildWarModuleEventType } from './GuildWarModuleEventType';
import { GuildWarProxy, type RoundOfGuild } from './GuildWarProxy';

/** From the button that was tapped, towards the middle of the screen. */
const ASIDE = 190;

/**
 * The best players of a guild in a round, beside the button that asks for them. A window has it as `bestPlayers()`:
 *
 *     private readonly bestNode = this.g('bestPlayers');
 *     private readonly best = new BestPlayersPanel();
 *     onInit() { this.best.init(this.bestNode); }
 *     onShow() { this.best.showRoot(); this.untilHidden(() => this.best.hide()); }
 *     onDestroy() { this.best.dispose(); }
 */
export class BestPlayersPanel extends NodePanel {
  private readonly cover = this.g('bestCover');
  private readonly box = this.g('bestBox');
  private readonly list = this.c('bestList', LayoutListView<HeadIconComponent>);
  private readonly nobody = this.g('nobodyBest');
  private asked?: RoundOfGuild;

  protected override onShow(): void {
    this.close();
    this.listen(this.cover, 'touch-end', this.close);
    this.listen(GuildWarModule.Ins, GuildWarModuleEventType.MvpChanged, (_, [round, guildId]: [number, number]) => {
      if (this.asked?.round === round && this.asked.guildId === guildId) this.showPlayers();
    });
  }

  /** `button` is where it stands in the world. */
  ask(button: PointLike, asked: RoundOfGuild): void {
    const { x, y } = this.root!.toLocal(button);
    this.asked = asked;
    this.box.setPosition(x > 0 ? x - ASIDE : x + ASIDE, y);
    if (this.players) this.showPlayers();
    else GuildWarProxy.Ins.requestMvp(asked);
  }

  private get players(): readonly PlayerBrief[] | undefined {
    return this.asked && GuildWarModule.Ins.getMvp(this.asked.round, this.asked.guildId);
  }

  private showPlayers(): void {
    const players = this.players ?? [];
    this.cover.active = this.box.active = true;
    DoubleTap.Ins.noteTurn();
    this.list.items = players.map(base => ({ base }));
    this.nobody.active = !players.length;
  }

  private close(): void {
    this.asked = undefined;
    this.cover.active = this.box.active = false;
  }
}
