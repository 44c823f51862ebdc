import detail from '../detail/HeroDetailView.prefab';

/** As the window of the player's own heroes, but without a way to the next one. */
export default {
  ...detail,
  name: 'HeroInfoPopup',
  children: detail.children.filter(({ name }) => name !== 'arrows'),
};
