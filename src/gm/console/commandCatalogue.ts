// biome-ignore-all lint/suspicious/noTemplateCurlyInString: the console fills them in
import { type NestedRecord, record } from '../../engine/prefab';
import { GMCommandItem } from './GMCommandItem';
import { GMCommandParasm } from './GMCommandParasm';

/** What belongs into a box, and what stands there at first. */
type Box = readonly [tips: string, text?: string];

/** One of `GMCommand` needs no expression. */
const command = (name: string, cmd: string, boxes: readonly Box[] = [], expression = ''): NestedRecord<GMCommandItem> =>
  record(GMCommandItem, {
    name,
    cmd,
    commandParasm: boxes.map(([tips_name, defaule = '']) => record(GMCommandParasm, { tips_name, defaule })),
    expression,
  });

export const debugCommands = [
  command('一键跨天', 'serverCrossDay', [['1d、-3h 或 2027-01-07 20:00', '1d']]),
  command('挂机跳关', 'changeHangUpSectionId', [['关卡'], ['波次', '1']], '{"sectionId": ${0},"round": ${1}}'),
  command('完成指定任务', 'doneTaskItem', [['taskCode', '20001']], '{ "taskCode": ${0}}'),
  command('完成活动任务', 'finishTask', [['活动ID'], ['taskCode']], '{"actId": ${0}, "taskCode": ${1}}'),
  command('打开页面', '$openView', [['页面类名', 'MailBoxView']]),
  command('打开活动', 'openActivityView', [['活动ID', '4']]),
  command('加速', 'setSpeed', [['倍数', '2']]),
  command('性能面板', 'showProfiler'),
  command('设置功能次数', 'setFeatureCount', [['功能名', 'Duel'], ['次数', '1'], ['上限']]),
  command('模拟掉线', 'testoffline'),
];

export const resourceCommands = [
  command('添加道具', 'addItem', [['道具ID'], ['或名称'], ['数量', '100']]),
  command(
    '添加货币',
    'AddRewards',
    [
      ['货币ID', '1'],
      ['数量', '10000'],
    ],
    '{"rewards": "[[1, ${0}, ${1}]]"}',
  ),
  command('添加灵将', 'AddRewards', [['灵将ID'], ['数量', '1']], '{"rewards": "[[4, ${0}, ${1}]]"}'),
  command(
    '增加经验',
    'addExp',
    [
      ['code', '1'],
      ['数量', '10000'],
    ],
    '{"code": ${0}, "num":${1}}',
  ),
  command('增加资源', 'AddRewards', [['json资源', '"[[1,2,999999],[1,1,99999]]"']], '{"rewards": ${0}}'),
  command('装备材料', 'AddRewards', [['数量', '9999']], '{"rewards": "[[3, 30000008, ${0}]]"}'),
  command('一键道具9999', '$item9999', [['道具ID，空为全部']]),
  command('一亿元宝', '$diamond'),
  command('一亿铜钱', '$gold'),
];

/** What the server is to change of one function. */
const featureCommands = [
  command('工会副本挑战次数', 'addGuildTranscriptHuntTimes', [['次数', '10']], '{"num": ${0}}'),
  command('门派副本挑战次数', 'addGuildTranscriptChallengeTimes', [['次数', '10']], '{"num": ${0}}'),
  command('排行榜挑战次数', 'addWorldKingBattleTimes', [['次数', '10']], '{"num": ${0}}'),
  command('日常副本挑战次数', 'addDailyFortressTimes', [['次数', '10']], '{"num": ${0}}'),
  command('爬塔跳关', 'setChampionNum', [['层数', '10']], '{"num": ${0}}'),
  command(
    '设置职业塔数据',
    'setProfPagodaInfo',
    [
      ['职业', '1'],
      ['层数', '10'],
    ],
    '{"kind": ${0}, "num": ${1}}',
  ),
  command('峡谷跳关外挂', 'setCanyonSectionId', [['关卡', '10']], '{"sectionId": ${0}}'),
  command('设置挑战次数外挂', 'setCanyonChallengeNum', [['次数', '10']], '{"num": ${0}}'),
  command('迷宫跳关', 'passMine', [['层数', '1']], '{"num": ${0}}'),
  command('迷宫重置', 'resetMine'),
  command('引魂品质', 'addColorAllFish'),
  command('下只精怪', 'fishingNextFishCode', [['精怪ID', '1']]),
  command('连续忘川引魂', 'oneKeyFishing', [['次数', '10']], '{"num": ${0}}'),
  command('天命之战加挑战次数', 'addQualifyingChallengeTimes', [['次数', '10']]),
  command('天命之战设置等级', 'setQualifyingLevel', [['等级', '1']]),
  command('强制显示天命之战战入口', 'showQualifyingEntrance'),
  command('打开决战九霄', 'openHighPVP', [], '{}'),
  command('已报名门派全部成员报名', 'enrollGuildPlayer'),
  command('开着的服所有门派报名', 'forceEnrollGuild'),
  command('门派站调试外挂', 'modifyOffsetTime', [['秒', '0']], '{"num": ${0}}'),
  command('天下论道设置战场所需门派数', 'guildFortressSetGuildNum', [
    ['门派数', '1'],
    ['0为周赛', '1'],
  ]),
];

export const otherCommands = [
  command(
    '一键灵将999',
    'UpHeroMax',
    [
      ['等级', '150'],
      ['星级', '40'],
    ],
    '{"level": ${0}, "star": ${1}}',
  ),
  command('全套N星灵将', 'allNStartHero', [['星级', '0']]),
  command('全套N级符文', 'allRune', [['等级', '1']]),
  command('全套N品宝物', 'allToy', [['品质', '5']]),
  command('全套神兵', 'allMagic', [['数量', '1']]),
  command('新灵将上阵', 'addKind'),
  command('灵将增加属性', 'addAttr', [
    ['位置', '1'],
    ['属性', '[[1,100000]]'],
  ]),
  command('阵上灵将铸魂', 'customTransformHero', [
    ['位置', '1'],
    ['铸魂星级', '1'],
  ]),
  command('清空灵将背包（要重登）', 'ClearHeroBag', [], '{}'),
  command('清除指引', 'UnsetGuideInfo', [['flowID，999999为全部', '999999']], '{"guide": ${0}}'),
  command('剧情', 'storyTest', [['剧情ID', '2']]),
  command('加好友', 'addFriend', [['玩家ID']]),
  command('敏感词检测', 'sensitiveCheck', [['文字']]),
  command('切换语言', 'openLanguage'),
  ...featureCommands,
];

export const battleCommands = [
  command(
    '冒险战斗测试',
    'riskTestBattle',
    [
      ['关卡ID', '1'],
      ['对手', '2'],
    ],
    '{"leftId": ${0}, "rightId":${1}}',
  ),
  command(
    '水世界战斗',
    'championTestBattle',
    [
      ['关卡ID', '1'],
      ['对手', '2'],
    ],
    '{"leftId": ${0}, "rightId":${1}}',
  ),
  command('开启战斗跳过', 'skipBattle'),
  command('挂机加速', 'setHangupSpeed', [['倍数', '3']]),
  command('自动火炬', 'autoTorch'),
];
