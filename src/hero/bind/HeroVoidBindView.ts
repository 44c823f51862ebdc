/*
 * Lets the player choose a partner for a void hero and leads on to the preview of the binding, or
 * to the window that undoes one. Choosing a row changes only what is on show; the main button asks
 * for a preview, and its answer opens the next window. BindDone and UnbindDone start an animation,
 * at whose end the view is reset and redrawn and the skill window opens. Whether the hero counts
 * as bound is read from its record, not kept here.
 */
import { HeroHeadItem } from '../../battle/formation/board/HeroHeadItem';
import { heroEntry } from '../../battle/formation/board/TeamPosItem';
import { RegisterClass } from '../../core/base/RegisterClass';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { TouchEventType } from '../../core/events/TouchEventType';
import { toast } from '../../core/open/toast';
import { ResPath } from '../../core/res/ResPath';
import { BtnColor } from '../../data/BtnColor';
import type { Hero } from '../../net/records/Hero';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { ClassTabs } from '../../ui/common/tab/ClassTabs';
import { ScrollListView } from '../../ui/list/ScrollListView';
import { askWhenSettled } from '../../ui/view/askWhenSettled';
import { PopupView } from '../../ui/view/PopupView';
import { sampleArgs } from '../../ui/view/samples';
import { UIMgr } from '../../ui/view/UIMgr';
import { SpinePlayer } from '../../ui/widgets/SpinePlayer';
import { HeroModule } from '../HeroModule';
import { HeroModuleEventType } from '../HeroModuleEventType';
import { HeroProxy } from '../HeroProxy';
import { HeroTable } from '../HeroTable';
import { sampleHeroes } from '../sampleHeroes';
import type { VoidBindCell, VoidPartner } from './VoidBindCell';
import { VoidBindPreviewPopup } from './VoidBindPreviewPopup';
import { VoidBindSkillPopup } from './VoidBindSkillPopup';
import { VoidUnbindPopup } from './VoidUnbindPopup';

const { Window } = ViewLayerType;

/** 虚空绑定: a void hero takes over the class, the stars and the levels of another one. */
@RegisterClass('HeroVoidBindView')
export class HeroVoidBindView extends PopupView<{ voidHeroUuid: string }> {
  private readonly left = this.c('left', HeroHeadItem);
  private readonly right = this.c('right', HeroHeadItem);
  private readonly btn_add = this.c('btn_add', ColorBtn);
  private readonly unlinked = this.g('unlinked');
  private readonly link = this.c('link', SpinePlayer);
  private readonly sp_base = this.c('sp_base', SpinePlayer);
  private readonly sp_bind = this.c('sp_bind', SpinePlayer);
  private readonly classes = this.c('classes', ClassTabs);
  private readonly list = this.c('partners', ScrollListView<VoidBindCell>);
  private readonly mainBtn = this.c('mainBtn', ColorBtn);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);
  /** Whom the player would bind it to. */
  private chosenUuid = '';
  /** What the hero would be, by partner. */
  private readonly previews = new Map<string, Hero>();
  /**
   * Opens the preview for the partner of the last press on the main button. It is set before the
   * request goes out, so that the answer finds it.
   */
  private showPreview?: () => void;

  protected override onInit(): void {
    // A tab changes which classes pass the filter in partners, so the rows are built anew.
    this.classes.onSelect = () => {
      this.list.items = this.partners;
    };
  }

  override onOpen(): void {
    // The key is the partner alone, so previews made for another void hero must not outlive its
    // opening.
    this.previews.clear();
    this.begin();
    this.list.items = []; // begins at its top
  }

  /**
   * Runs at the opening and again after the animation, so that a choice made before a binding
   * isn't still there after it.
   */
  private begin(): void {
    this.chosenUuid = '';
    this.classes.reset();
  }

  protected override onShow(): void {
    const { BindPreview, BindDone, UnbindDone } = HeroModuleEventType;
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
    this.listen(this.mainBtn, TouchEventType.Click, () => askWhenSettled(() => this.onMain()));
    this.listen(this.btn_add, TouchEventType.Click, () => toast.show('请先在下方选择要绑定的灵将'));
    this.listen(HeroModule.Ins, BindPreview, (_, [preview, partner]: [Hero, string]) =>
      this.onPreview(preview, partner),
    );
    // The event brings the new record first and the old one second; celebrate takes them the other
    // way round.
    this.listen(HeroModule.Ins, BindDone, (_, [now, before]: [Hero, Hero]) => this.celebrate(before, now, true));
    this.listen(HeroModule.Ins, UnbindDone, (_, [now, before]: [Hero, Hero]) => this.celebrate(before, now, false));
    // Hiding the window in the middle of the animation must also take away its listener, or the
    // skill window would still open afterwards.
    this.untilHidden(() => this.rest());
  }

  // ---------------------------------------------------------------- what is shown

  private get hero(): Hero | undefined {
    // Read anew at each use, because a changed hero comes as a new record and a kept one would go
    // stale.
    return HeroModule.Ins.getHero(this.args.voidHeroUuid);
  }

  /** Whom it is bound to, or would be. */
  private get partner(): Hero | undefined {
    // An existing binding goes before the choice, so a leftover chosenUuid can't hide the real
    // partner.
    return HeroModule.Ins.getHero(this.hero?.boundHeroUuid || this.chosenUuid);
  }

  override refresh(): void {
    const { hero } = this;
    if (!hero) {
      this.close();
      return;
    }
    const isBound = hero.boundHeroUuid !== '';
    // A refresh during the animation ends it and unlocks the main button, and the skill window
    // doesn't open then.
    this.rest();
    this.showLink(isBound);
    this.mainBtn.string = isBound ? '解除绑定' : '虚空绑定';
    this.mainBtn.color = isBound ? BtnColor.RED : BtnColor.GREEN;
    this.showPair();
  }

  private showPair(): void {
    const { hero, partner } = this;
    const heroClass = partner && HeroTable.get(partner.code)?.heroClass;
    // The void hero is shown with its partner's class. The class goes into a copy, so the stored
    // record stays as it came.
    this.left.data = { hero: hero && { ...hero, heroClass } };
    this.right.data = { hero: partner };
    // Exactly one of the two buttons is visible: the main one with a partner, the adding one
    // without.
    this.mainBtn.node.active = partner !== undefined;
    this.btn_add.node.active = !partner;
    this.list.updateItems(this.partners);
  }

  private showLink(isBound: boolean): void {
    this.unlinked.active = !isBound;
    this.link.source = isBound ? ResPath.effectPath('void_link_light_purple') : '';
    this.sp_base.source = isBound ? ResPath.effectPath('circle_purple') : '';
  }

  /**
   * Void heroes themselves have a bindType and are left out. A hero whose code has no row counts
   * as class 0 and isn't taken for a void hero.
   */
  private get partners(): VoidPartner[] {
    const { boundMap, heroes } = HeroModule.Ins;
    const { hero, partner } = this;
    const boundTo = hero?.boundHeroUuid;
    const others = heroes.filter(({ code }) => {
      const { bindType, heroClass = 0 } = HeroTable.get(code) ?? {};
      return !bindType && this.classes.shows(heroClass);
    });
    const rows = others.map((other): VoidPartner => {
      const { uuid, pos } = other;
      // While the hero is bound, everyone but its partner is gray; otherwise those on the main
      // team are, since they can't be chosen.
      const gray = boundTo ? uuid !== boundTo : pos > 0;
      const boardPos = uuid === boundTo ? 0 : pos; // the cells of a team's heroes are darker
      // Comparing the objects works because both come from the same stored records. With a
      // binding, the mark falls on the bound partner.
      const look = { gray, boardPos, isBound: boundMap.has(uuid), isChosen: other === partner };
      return { hero: heroEntry(other), onClick: () => this.choose(other), ...look };
    });
    const isOwn = ({ hero: { uuid } }: VoidPartner) => uuid === boundTo;
    // Its own partner comes first, then heroes that aren't bound, then those not gray, then higher
    // codes. For an unbound void hero, a free hero with code 41040801 comes before a placed one
    // with 41040901, and a hero bound to someone else comes after both.
    return rows.sort(
      (a, b) =>
        Number(isOwn(b)) - Number(isOwn(a)) ||
        Number(a.isBound) - Number(b.isBound) ||
        Number(a.gray) - Number(b.gray) ||
        b.hero.code - a.hero.code,
    );
  }

  // ---------------------------------------------------------------- what the player does

  private choose({ uuid, pos }: Hero): void {
    // The first reason that fits is the one told. The hero's own partner is in boundMap too, so a
    // tap on it says that it is bound.
    if (HeroModule.Ins.boundMap.has(uuid)) toast.show('该灵将已被绑定');
    else if (pos) toast.show('该灵将已上阵');
    else if (this.hero?.boundHeroUuid) toast.show('请先解除当前的绑定');
    else {
      this.chosenUuid = uuid;
      // The binding itself hasn't changed, so the link and the main button's text can stay.
      this.showPair();
    }
  }

  private onMain(): void {
    const { hero, partner } = this;
    if (!hero || !partner || this.mainBtn.locked) return; // it may just have been bound
    if (hero.boundHeroUuid) {
      UIMgr.Ins.open(VoidUnbindPopup, Window, { oldInfo: hero });
      return;
    }
    const { uuid } = partner;
    // Looks the preview up only when called, so the same function serves one that is already there
    // and one still to come.
    const show = () => {
      const newInfo = this.previews.get(uuid);
      if (newInfo) UIMgr.Ins.open(VoidBindPreviewPopup, Window, { oldInfo: hero, newInfo, partnerUuid: uuid });
    };
    this.showPreview = UIMgr.Ins.whileHere(show);
    if (this.previews.has(uuid)) show();
    else HeroProxy.Ins.previewVoidBind({ voidHeroUuid: hero.uuid, boundHeroUuid: uuid }, [uuid]);
  }

  private onPreview(preview: Hero, partnerUuid: string): void {
    // The module announces previews for whichever hero they were asked, so others are passed over.
    if (preview.uuid !== this.args.voidHeroUuid) return;
    this.previews.set(partnerUuid, preview);
    // The answer is kept even if the choice has moved on. If the player asks for A and then
    // chooses B, A's preview opens no window, but a later press with A chosen shows it without a
    // new request.
    if (partnerUuid === this.chosenUuid) this.showPreview?.();
  }

  // ---------------------------------------------------------------- after a binding, or its end

  private celebrate(oldHero: Hero, newHero: Hero, isBind: boolean): void {
    if (newHero.uuid !== this.args.voidHeroUuid) return;
    // Both the link and the chains make way for the burst, which stands in the same place.
    this.link.source = '';
    this.unlinked.active = false;
    this.mainBtn.locked = true; // it would do what it says
    this.sp_bind.node.active = true;
    this.sp_bind.playOnce(isBind ? 'ui_ljtl' : 'ui_dl', () => {
      // The choice is cleared first, so that refresh draws the pair without it. That refresh also
      // calls rest, which hides the burst and unlocks the button before the next window opens.
      this.begin();
      this.refresh();
      UIMgr.Ins.open(VoidBindSkillPopup, Window, { oldHero, newHero, isBind });
    });
  }

  /**
   * Each refresh runs this, so it has to work when nothing is playing as well.
   */
  private rest(): void {
    this.sp_bind.setCompletionListener(undefined);
    this.sp_bind.node.active = false;
    this.mainBtn.locked = false;
  }
}

sampleArgs(HeroVoidBindView, () => {
  // The heroes must be there first, because the view closes itself when it can't find the uuid.
  sampleHeroes();
  return { voidHeroUuid: '802' };
});
