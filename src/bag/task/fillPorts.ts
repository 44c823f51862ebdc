import { actPort } from '../../activity/actPort';
import { loginDataPort } from '../../ui/state/loginData';
import { TaskKind } from './TaskEnum';
import { TaskModule } from './TaskModule';
import { TaskPopType } from './TaskPopInfo';

loginDataPort.tasks = ({ tasks, levelInfo, dayInfo, weeklyInfo }) => {
  tasks?.foreach((kind, list) => TaskModule.Ins.setTasks(list.tasks, kind));
  TaskModule.Ins.updateLevel(levelInfo);
  if (dayInfo) TaskModule.Ins.setPoints(TaskKind.Daily, dayInfo);
  if (weeklyInfo) TaskModule.Ins.setPoints(TaskKind.Week, weeklyInfo);
};

actPort.showTaskTip = tip => {
  TaskModule.Ins.showPop({ ...tip, popType: TaskPopType.Activity, jumpTarget: tip.code });
};
