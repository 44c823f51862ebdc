import { rankPort } from '../ui/common/rank/rankPort';
import { GuildModule } from './GuildModule';
import { flagPicture } from './guildLook';
import { GuildLevelTable } from './guildTables';

rankPort.isInGuild = () => GuildModule.Ins.isInGuild();
rankPort.guildPicture = flagPicture;
rankPort.guildSize = level => GuildLevelTable.get(level)?.maxMembers;
