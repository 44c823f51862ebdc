import { redPacketFrame } from '../../player/redPacketFrame';

export default redPacketFrame('GuildRedPacketPopup', '门派红包', '恭喜发财，大吉大利');
