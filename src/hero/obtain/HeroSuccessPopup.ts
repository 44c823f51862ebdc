import { EntityType } from '../../data/EntityType';
import { IconStyle } from '../../data/IconStyle';
import { QualityNameColor } from '../../data/Quality';
import { SoundName } from '../../data/SoundName';
import { Color } from '../../engine/Color';
import { stopTweens, tween } from '../../engine/tween';
import { EntityFactory } from '../../net/entity/EntityFactory';
import type { Hero } from '../../net/records/Hero';
import { AudioMgr } from '../../ui/audio/AudioMgr';
import type { RiseRow, UpArrowLabel } from '../../ui/common/attr/UpArrowLabel';
import { StarBar } from '../../ui/common/item/StarBar';
import { SkillTipIcon } from '../../ui/common/skill/SkillTipIcon';
import { LayoutListView } from '../../ui/list/LayoutListView';
import { PopupView } from '../../ui/view/PopupView';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { SpinePlayer } from '../../ui/widgets/SpinePlayer';
import { HeroGrowthRule } from '../growth/HeroGrowthRule';
import type { HeroEntity } from '../HeroEntity';
import { HeroSpine } from '../model/HeroSpine';

/** Seconds. */
const FADE_TIME = 0.1;
const UNFOLD_TIME = 0.4;

/**
 * Base of the windows that celebrate what has become of a hero: the headline comes in, then the numbers unfold below it,
 * and then a tap closes the window. Its nodes come from `successWindow`.
 *
 *     override onOpen(args) {
 *       super.onOpen(args);
 *       this.showHero(args.newHero);
 *       this.showRows([{ name: '等级：', leftAttr: 10, rightAttr: 11 }]);
 *     }
 */
export abstract class HeroSuccessPopup<Args> extends PopupView<Args> {
  override popScale = false;
  /** It is as large as the screen: the darkness behind it takes the taps, and closes it. */
  override blockInput = false;
  override closeOnMaskTap = false;
  protected readonly headline = this.c('headline', SpinePlayer);
  protected readonly hero = this.c('hero', HeroSpine);
  /** Who it is. */
  private readonly caption = this.g('caption');
  /** Shows its content as far down as it is high. */
  private readonly details = this.g('details');
  private readonly content = this.g('detailsContent');
  private readonly rows = this.c('rows', LayoutListView<UpArrowLabel>);
  private readonly light = this.g('light');
  private readonly hint = this.g('hint');
  protected readonly heroName = this.c('heroName', GameLabel);
  protected readonly stars = this.c('StarBar', StarBar);
  /** What the headline plays once, and then without end, if anything. */
  protected headlineActions: readonly [first: string, then?: string] = ['idle1', 'idle2'];
  protected readonly sound: string = SoundName.ResultPop;

  /** Everything is there; what a window adds may follow now. */
  protected onRevealed(): void {}

  protected showHero(hero: Hero): void {
    const { code, uuid } = hero;
    const entity = EntityFactory.Ins.create({ kind: EntityType.Hero, code, uuid, originData: hero }) as HeroEntity;
    const stars = entity.displayConfig(IconStyle.Normal).starData;
    this.hero.model = entity.spine;
    this.heroName.string = entity.name + HeroGrowthRule.gradeText(hero);
    this.heroName.node.color = Color.fromHex(QualityNameColor[entity.quality] ?? '#ffffff');
    this.stars.node.active = stars !== undefined;
    if (stars) this.stars.data = stars;
  }

  protected showRows(rows: readonly RiseRow[]): void {
    this.rows.items = rows;
  }

  /** That the hero has from now on; 0 hides the part. Its nodes come from `newSkill`. */
  protected showSkill(code: number): void {
    const part = this.g('newSkill');
    part.active = code > 0;
    this.c('newSkillIcon', SkillTipIcon).data = { code };
  }

  override onOpen(_args: Args): void {
    AudioMgr.Ins.playSound(this.sound);
    this.closeOnMaskTap = false;
    this.setVisible(false);
    this.details.height = 0;
    this.headline.node.opacity = 0;
  }

  protected override onShow(): void {
    this.untilHidden(() => this.finish());
  }

  protected override onOpened(): void {
    const [first, then] = this.headlineActions;
    this.headline.node.opacity = 255;
    this.headline.playOnce(first, () => {
      if (then) this.headline.play(then, true);
      this.unfold();
    });
  }

  private unfold(): void {
    this.setVisible(true);
    this.hint.opacity = 0;
    this.caption.opacity = 0;
    this.details.height = 0;
    tween(this.caption).to(FADE_TIME, { opacity: 255 }).start();
    const end = () => {
      this.finish();
      this.onRevealed();
    };
    tween(this.details).to(UNFOLD_TIME, { height: this.content.height }).call(end).start();
  }

  private setVisible(isVisible: boolean): void {
    for (const node of [this.caption, this.details, this.light, this.hint]) node.opacity = isVisible ? 255 : 0;
  }

  /** Also when the window hides on the way. */
  private finish(): void {
    for (const node of [this.caption, this.details]) stopTweens(node);
    this.headline.setCompletionListener(undefined);
    this.headline.node.opacity = 255;
    this.setVisible(true);
    this.details.height = this.content.height;
    this.closeOnMaskTap = true;
  }
}
