import { bountyOfferFrame } from './bountyOfferFrame';

export default bountyOfferFrame('ActServerOpenOfferPopup', {
  title: '开服限时',
  hero: 41000401,
  scene: 'dawn',
  slogan: '',
  note: '',
  caption: '完成悬赏可得',
});
