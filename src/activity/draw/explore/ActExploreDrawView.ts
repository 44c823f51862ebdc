import { BagModule } from '../../../bag/BagModule';
import { RegisterClass } from '../../../core/base/RegisterClass';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { RandomUtil } from '../../../core/math/RandomUtil';
import { EATYE } from '../../../data/EATYE';
import type { PointLike } from '../../../engine/math';
import type { Node } from '../../../engine/Node';
import { stopTweens, tween } from '../../../engine/tween';
import { HeroSpine } from '../../../hero/model/HeroSpine';
import { RewardParser } from '../../../net/entity/RewardParser';
import { SummonerRankRules } from '../../../player/summoner/SummonerRankRules';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import type { ItemTagItem } from '../../../ui/common/item/ItemTagItem';
import { ModelActionName } from '../../../ui/common/model/SpineModelComponent';
import { ScrollListView } from '../../../ui/list/ScrollListView';
import { sampleArgs } from '../../../ui/view/samples';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { GameSprite } from '../../../ui/widgets/GameSprite';
import { SpinePlayer } from '../../../ui/widgets/SpinePlayer';
import type { ActAnswer, ActRequest } from '../../ActActions';
import { ActModule } from '../../ActModule';
import { ActModuleEventType } from '../../ActModuleEventType';
import { ActProxy } from '../../ActProxy';
import type { ActArgs } from '../../view/ActWindow';
import { BaseActView } from '../../view/BaseActView';
import { HeldReward } from '../../view/HeldReward';
import { sampleAct } from '../../view/sampleAct';
import { DrawButtons } from '../DrawButtons';
import { drawItem } from '../drawItem';
import { SkipTick } from '../SkipTick';
import { type Explore, type ExploreConfig, type ExploreData, guaranteeText } from './explore';
import { prizeRows } from './prizeRows';
import { sampleExplore, sampleExploreData } from './sampleExplore';

const RUN = 'paobu';

/** Monsters stand around. The player's figure strikes one of them, and finds what it has guarded. */
@RegisterClass('ActExploreDrawView')
export class ActExploreDrawView extends BaseActView<ExploreConfig, ExploreData> {
  private readonly title = this.c('title', GameSprite);
  private readonly timeLeft = this.c('lb_time', GameLabel);
  private readonly tip = this.c('tip', GameLabel);
  private readonly prizes = this.c('prizes', ScrollListView<ItemTagItem>);
  private readonly helpBtn = this.c('helpBtn', ColorBtn);
  private readonly monsters = [1, 2, 3, 4, 5, 6].map(i => this.c(`monster${i}`, HeroSpine));
  private readonly runner = this.c('runner', HeroSpine);
  private readonly strike = this.c('strike', SpinePlayer);
  private readonly lights = [this.c('light1', SpinePlayer), this.c('light2', SpinePlayer)];
  private readonly tick = new SkipTick(this, 'exploreDrawSkip', 'skip');
  private readonly draws = new DrawButtons(this, count => this.explore(count));
  private readonly held = new HeldReward();
  /** Carries what follows the strike. */
  private readonly later = {};
  private home: PointLike = { x: 0, y: 0 };
  /** The answer and the strike: what the player has won is seen after both. */
  private awaited = 0;
  private hasRare = false;
  private struck?: Node;

  protected override onInit(): void {
    super.onInit();
    const { x, y } = this.runner.node;
    this.home = { x, y };
  }

  override onOpen(args: ActArgs): void {
    super.onOpen(args);
    this.runner.model = SummonerRankRules.summonerModelPath();
    ActProxy.Ins.requestData({ code: this.code }, [{ code: this.code }]);
  }

  protected override onShow(): void {
    super.onShow();
    this.draws.listen();
    this.tick.listen();
    this.listen(this.helpBtn, TouchEventType.Click, () => ActModule.Ins.openHelp(this.code));
    this.untilHidden(() => this.rest());
  }

  override refresh(args?: ActArgs): void {
    super.refresh(args);
    const { config } = this.info ?? {};
    this.setTitleImage(this.title);
    this.startCountdown(this.timeLeft, '活动倒计时：');
    if (!config) return;
    const { creepid, cost } = config.t_const;
    this.monsters.forEach((monster, i) => {
      monster.code = creepid[i] ?? 0;
    });
    this.draws.price = cost[0];
    this.tip.string = guaranteeText(config, this.data ?? {});
    this.prizes.updateItems(prizeRows(config, this.data ?? {}));
  }

  // ---------------------------------------------------------------- what the player does

  private explore(count: number): void {
    if (this.tick.isOn) {
      this.awaited = 1;
      this.send(count);
      return;
    }
    this.awaited = 2;
    ActModule.Ins.emit(ActModuleEventType.ShowHallNode, true);
    const { node, skeleton } = this.runner;
    const monster = RandomUtil.pick(this.monsters)!.node;
    node.setPosition(this.home.x, this.home.y);
    node.scaleX = monster.x < node.x ? -node.scaleY : node.scaleY;
    node.active = true;
    skeleton.loopAction(RUN);
    tween(node)
      .to(1, { x: monster.x, y: monster.y })
      .call(() => {
        this.hit(monster);
        this.send(count);
      })
      .start();
  }

  private send(num: number): void {
    this.actNotifyFirst<Explore>({ num });
  }

  private hit(monster: Node): void {
    this.struck = monster;
    this.runner.node.active = monster.active = false;
    this.runner.skeleton.loopAction(ModelActionName.DJ);
    playAt(this.strike, monster, () => this.settle());
  }

  override onActionResult(_: ActRequest, answer: ActAnswer): void {
    const rare = this.info!.config!.limitPool.map(({ rewards: [thing] }) => thing![1]);
    const won = RewardParser.Ins.entitiesIn(answer.reward)?.entites.toArray() ?? [];
    this.hasRare = won.some(({ code }) => rare.includes(code));
    this.held.keep(answer);
    this.settle();
  }

  override onActionRefused(request: ActRequest): void {
    super.onActionRefused(request);
    this.rest();
  }

  // ---------------------------------------------------------------- what comes of it

  private settle(): void {
    if (--this.awaited > 0) return;
    if (this.struck && this.hasRare) this.celebrate(this.struck);
    else this.rest();
  }

  private celebrate(place: Node): void {
    const [first, second] = this.lights as [SpinePlayer, SpinePlayer];
    const show = (light: SpinePlayer) => () => playAt(light, place);
    tween(this.later)
      .call(show(first))
      .delay(0.5)
      .call(show(second))
      .delay(0.5)
      .call(() => this.rest())
      .start();
  }

  /** The monster is back, and the player sees what is theirs. */
  private rest(): void {
    stopTweens(this.runner.node);
    stopTweens(this.later);
    this.runner.node.active = false;
    for (const effect of [this.strike, ...this.lights]) {
      effect.setCompletionListener(undefined);
      effect.node.active = false;
    }
    if (this.struck) this.struck.active = true;
    this.struck = undefined;
    this.awaited = 0;
    ActModule.Ins.emit(ActModuleEventType.ShowHallNode, false);
    this.draws.rest();
    this.held.show();
  }
}

function playAt(effect: SpinePlayer, { x, y }: PointLike, onEnd = () => {}): void {
  effect.node.setPosition(x, y + 40);
  effect.node.active = true;
  effect.playOnce('idle', onEnd);
}

sampleArgs(ActExploreDrawView, () => {
  BagModule.Ins.setAll([{ code: drawItem[1], num: 120 }]);
  return sampleAct(EATYE.Act384, sampleExplore, sampleExploreData);
});
