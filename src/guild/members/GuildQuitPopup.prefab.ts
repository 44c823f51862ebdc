import { dialogButtons, dialogFrame, FAINT } from '../../ui/common/dialog/dialogFrame';
import { INK } from '../../ui/prefabs/colors';
import { text } from '../../ui/prefabs/texts';

const consequence = (name: string, string = '') =>
  text(name, string, {
    size: [500, 32],
    overflow: 'resizeHeight',
    horizontalAlign: 'left',
    fontSize: 24,
    color: INK,
  });

export default dialogFrame(
  'GuildQuitPopup',
  '退出门派',
  600,
  text('question', '是否继续退出门派', { fontSize: 30, color: '#b3341f' }),
  consequence('activity', '1.退出门派将清空您在本门派的历时活跃度'),
  consequence('cooldownLb'),
  consequence('dungeons', '3.退出门派后将有可能当天无法参加门派相关副本/活动'),
  consequence('skills', '4.退出门派后道法研究的技能仍会生效'),
  text('devotion', '(退出门派不影响个人获得门派贡献)', { fontSize: 22, color: FAINT }),
  dialogButtons(),
);
