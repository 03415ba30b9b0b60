/*
 * Carries out an operation on a cell of the maze, either by a request to the server or by opening
 * a screen. Replies can arrive after the player has left the map, so whatever draws on it or
 * starts from it first checks that the map is still on the stage. `done` runs only after a reply
 * to `mazeOpt`; battles, questions, puzzles and mines that are already open return without calling
 * it.
 */
import { FightService } from "#battle/fights/FightService.ts";
import { FogTowerEventType, FogTowerType as Operation } from "#declarations/boards.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { PopupLabelService } from "#home/notices/PopupLabelService.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { R } from "#shell/ui/R.ts";
import { FogTowerData } from "../FogTowerData.ts";
import { FogTowerServices } from "../FogTowerServices.ts";
import { ownMaze } from "../records.ts";
import type { MazeMap } from "./MazeMap.ts";

/** Where the button of the task list is on the screen. */
const taskList = [50, 100] as const;

/** Does what the event of a cell needs, or digs the cell. The result arrives as a push. */
export function excuteEvent(operation: Operation, cell: string, map: MazeMap, done: () => void): void {
  const service = FogTowerServices.ins();
  if (operation === Operation.BATTLE) {
    service.queryEvent(cell, ({ strData }) => {
      if (strData && map.ui.stage) FightService.instance.mazeBattle(cell, strData);
    });
  } else if (operation === Operation.ANSWER) service.queryEvent(cell);
  else if (operation === Operation.PUZZLE) openScreen(WindowType.FogTowerPuzzleView, cell);
  else if (operation === Operation.COLLECT_MOUNT && FogTowerData.getEventInfo(cell)?.collected)
    readMine(cell, map);
  else
    service.mazeOpt(operation, cell, 0, () => {
      // A mine that has just been opened needs its state read too, or its cell would have no
      // remaining time to show.
      if (operation === Operation.COLLECT_MOUNT) readMine(cell, map);
      const record = FogTowerData.getEventInfo(cell);
      if (record?.event === FogTowerEventType.TASK && record.collected) showTask(cell, map);
      done();
    });
}

/** Asks for the state of a mine, so that its cell can show the remaining time. */
function readMine(cell: string, map: MazeMap): void {
  // Mines are keyed by floor and cell: cell "4,2" on floor 3 gives "3|4,2".
  const mine = `${ownMaze()?.stage}|${cell}`;
  FogTowerServices.ins().queryEvent(mine, ({ strData }) => {
    if (!strData) return;
    // The data is stored even if the map is gone. It must be stored before the cell is redrawn,
    // because the cell reads its remaining time from there.
    FogTowerData.updateCollect(mine, strData);
    FogTowerData.checkRewardRed();
    if (map.ui.stage) map.updateItemMap(cell);
  });
}

function showTask(cell: string, map: MazeMap): void {
  if (!map.ui.stage) return;
  TipsViewSystem.show("获取新的神秘任务");
  const row = JsonTableMgr.getByKey(ConfigType.shadiaotype, FogTowerEventType.TASK);
  // The icon flies from the middle of the cell to the button of the task list.
  const { x, y } = map.toStage(cell);
  PopupLabelService.iconMoveEffect(R.getMazeRes(row?.resource) ?? "", x, y, 1200, ...taskList);
}
