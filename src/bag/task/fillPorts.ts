import { loginDataPort } from '../../ui/state/loginData';
import { TaskKind } from './TaskEnum';
import { TaskModule } from './TaskModule';

loginDataPort.tasks = ({ tasks, levelInfo, dayInfo, weeklyInfo }) => {
  tasks?.foreach((kind, list) => TaskModule.Ins.setTasks(list.tasks, kind));
  TaskModule.Ins.updateLevel(levelInfo);
  if (dayInfo) TaskModule.Ins.setPoints(TaskKind.Daily, dayInfo);
  if (weeklyInfo) TaskModule.Ins.setPoints(TaskKind.Week, weeklyInfo);
};
