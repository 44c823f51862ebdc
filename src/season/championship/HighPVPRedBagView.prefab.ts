import { redPacketFrame } from '../../player/redPacketFrame';

export default redPacketFrame('HighPVPRedBagView', '九霄红包', '九霄同庆，见者有份');
