import { RegisterClass } from '../../../core/base/RegisterClass';
import { HeroClass, HeroJobInfo } from '../../../data/HeroClass';
import { field } from '../../../engine/fields';
import { TabBar } from '../../widgets/TabBar';

const { Warrior, Tank, Assassin, Pastor, Support, Shooter } = HeroClass;
export const classRecords = [Warrior, Tank, Assassin, Pastor, Support, Shooter].map(index => {
  const { name: text, tabIcon: icon } = HeroJobInfo[index]!;
  return { index, text, icon };
});

/**
 * Filters a list of heroes by their class. A second tap on a class shows all again.
 *
 *     this.classes.onSelect = () => this.refreshList();
 *     this.classes.reset();                              // in `onOpen`
 *     heroes.filter(hero => this.classes.shows(filterClassOf(hero)))
 */
@RegisterClass('ClassTabs')
export class ClassTabs extends TabBar {
  @field override toggleable = true;
  @field override allowNone = true;

  /** `Common` stands for all. */
  get heroClass(): HeroClass {
    return this.selectedIndex === TabBar.NONE ? HeroClass.Common : this.selectedIndex;
  }

  /** Tells nobody. Unlike `select` it doesn't give up the class that is chosen already. */
  reset(heroClass = HeroClass.Common): void {
    this.selectedIndex = heroClass || TabBar.NONE;
    this.setData(classRecords);
  }

  shows(heroClass: HeroClass): boolean {
    return !this.heroClass || heroClass === this.heroClass;
  }
}
