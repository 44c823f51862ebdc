import { FeatureId } from '../../data/FeatureId';
import { SDKMgr } from '../../platform/SDKMgr';

/** Some platforms allow only so many draws a day. */
export const LIMIT_NOTICE = '每日最多招募50次';
export const isLimited = (): boolean => SDKMgr.Ins.isFuncHidden(FeatureId.SummonRule);
