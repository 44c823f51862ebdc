import { RegisterClass } from '../../core/base/RegisterClass';
import { striped } from '../../hero/growth/riseRows';
import { StarSuccessPopup } from '../../hero/obtain/StarSuccessPopup';
import { ProtoCodec } from '../../net/message/ProtoCodec';
import { Vehicle } from '../../net/records/Vehicle';
import { SummonerRankRules } from '../../player/summoner/SummonerRankRules';
import { NO_RISE } from '../../ui/common/attr/UpArrowLabel';
import { LayoutListView } from '../../ui/list/LayoutListView';
import { sampleArgs } from '../../ui/view/samples';
import { BookSkillItem } from './BookSkillItem';
import { newSkill, starRises } from './bookRows';
import { skillsOfBook, starRow } from './bookRules';
import { CelestialBookTable } from './bookTables';
import { SummonerBookSpine } from './SummonerBookSpine';
import { sampleBooks } from './sampleBooks';

interface GrownBook {
  oldBook: Vehicle;
  newBook: Vehicle;
}

/** Celebrates a new star of a celestial book. */
@RegisterClass('CelestialBookStarUpPopup')
export class CelestialBookStarUpPopup extends StarSuccessPopup<GrownBook> {
  private readonly bookSpine = this.c('heroWithBook', SummonerBookSpine);
  private readonly unlocked = this.g('unlocked');
  private readonly unlockedSkill = this.c('unlockedSkill', BookSkillItem);
  private readonly upgraded = this.g('upgraded');
  private readonly skillArrow = this.g('skillArrow');
  private readonly skills = this.c('skills', LayoutListView<BookSkillItem>);

  override onOpen(args: GrownBook): void {
    super.onOpen(args);
    const { code, starLv } = args.newBook;
    const rises = starRises(code, args.oldBook.starLv, starLv).filter(({ rightAttr }) => rightAttr !== NO_RISE);
    this.hero.model = SummonerRankRules.summonerModelPath();
    this.bookSpine.code = code;
    this.heroName.string = CelestialBookTable.get(code)?.name ?? '';
    this.stars.setData(starLv);
    this.showStars(args.oldBook.starLv, starLv);
    this.showRows(striped(rises));
    this.showSkills(args);
  }

  /** A new one, or what has become of an old one; with the last star all that the book can do. */
  private showSkills({ oldBook, newBook }: GrownBook): void {
    const { code, starLv } = newBook;
    const { old, skill } = newSkill(code, oldBook.starLv, starLv) ?? {};
    const isNew = skill !== undefined && !old;
    const isLast = !starRow(code, starLv)?.cost;
    const upgraded = isLast ? skillsOfBook(code, starLv).map(({ skillId }) => skillId) : [old, skill];
    const shown = isNew ? [] : upgraded.flatMap(each => each ?? []);
    const dataOf = (each?: number) => ({ code: each, showSkillType: false });
    this.unlocked.active = isNew;
    this.unlockedSkill.data = dataOf(skill);
    this.upgraded.active = shown.length > 0;
    this.skillArrow.active = !isLast;
    this.skills.content!.spacingX = isLast ? 50 : 180;
    this.skills.items = shown.map(dataOf);
  }
}

sampleArgs(CelestialBookStarUpPopup, () => {
  sampleBooks();
  const [oldBook, newBook] = [2, 3].map(starLv => ProtoCodec.create(Vehicle, { code: 105, starLv }));
  return { oldBook: oldBook!, newBook: newBook! };
});
