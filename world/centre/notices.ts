import { WELCOME_CODE } from './redeem';

/** By `NoticeKind`: of the channel, and of the game. The texts are rich. */
const notices = [
  {
    version: 1,
    titles: ['欢迎来到这里'],
    img: [''],
    text: ['<color=#ffd98a>服务器就在你自己的电脑上。</color><br/>关闭它，一切从头开始。'],
  },
  {
    version: 1,
    titles: ['新手指引', '常见问题', '新手礼包'],
    img: ['', '', ''],
    text: [
      '完成主线任务可快速提升等级，记得每天领取挂机收益。',
      '卡关时先强化上阵灵将，再调整站位。',
      `点击头像，在「兑换码」中输入<color=#ffd98a>${WELCOME_CODE}</color>，即可领取。`,
    ],
  },
];

export function noticeOf(kind: string): object {
  const data = notices[Number(kind)];
  return data ? { code: 200, data } : { code: 404 };
}
