import { bountyOfferFrame } from './bountyOfferFrame';

export default bountyOfferFrame('ActBountyPopup', {
  title: '悬赏令',
  hero: 41000409,
  scene: 'night',
  slogan: '三张悬赏\n任选其一',
  note: '完成目标，领取悬赏',
  caption: '唤灵、符咒、元宝，择一而行',
});
