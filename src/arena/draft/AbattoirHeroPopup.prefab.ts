import preview from '../../hero/handbook/HeroPreviewPopup.prefab';

const others = ['prevBtn', 'nextBtn', 'talentBtn'];

/** As everywhere where a hero is looked at, but of this one only. */
export default {
  ...preview,
  name: 'AbattoirHeroPopup',
  children: preview.children.filter(({ name }) => !others.includes(name)),
};
