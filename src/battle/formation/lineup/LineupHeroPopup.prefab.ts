import detail from '../../../hero/detail/HeroDetailView.prefab';

/** As the window of the player's heroes, but without ways to other heroes and windows. */
export default {
  ...detail,
  name: 'LineupHeroPopup',
  children: detail.children.filter(({ name }) => name !== 'arrows' && name !== 'buttons'),
};
