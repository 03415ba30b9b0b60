/*
 * Takes over what the server reports about cells, hoes, score, rewards, log, questions and tasks.
 * The data goes into the object from `ownMaze`, and a push is dropped if the maze has not arrived
 * yet. Only the hoes are kept apart from it, in `jsonExt`. Screens learn of changes through
 * events, and new hoes or a new score also recheck a red dot.
 */
import { FogTowerEventType } from "#declarations/boards.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { type Cell, EXIT_CELL, type Maze, ownMaze } from "../records.ts";
import { checkMapRed, checkSeasonRed } from "./redDots.ts";

const { KEY, MONEY, DIAMOND } = FogTowerEventType;

/** Functions that store the server's pushes about the maze. Each gets the text that was pushed. */

/** Stores the changed cells. */
export function updateEvent(text: string): void {
  const maze = ownMaze();
  if (!maze) return;
  for (const [key, cell] of Object.entries<Cell>(JSON.parse(text))) {
    // Read before the cell is overwritten below. A gain is shown only when a known mine changes
    // from 0 to collected, so a mine that arrives already collected shows nothing.
    const known = maze.eventMap[key];
    if (cell.event === KEY && cell.collected) findKey(maze);
    else if (isMine(cell) && cell.collected && known?.collected === 0) showGain(cell.event);
    // Sent before the cell is stored, so a listener that runs at once finds no record for this key
    // yet.
    if (!known) EventMgr.dispatch(GameEvent.MAZE_OPEN_UPDATE, key);
    maze.eventMap[key] = cell;
  }
  EventMgr.dispatch(GameEvent.MAZE_EVENT_UPDATE, text);
}

const isMine = ({ event }: Cell) => event === MONEY || event === DIAMOND;

/** Unlocks the exit. */
function findKey(maze: Maze): void {
  maze.findKey = 1;
  const exit = maze.eventMap[EXIT_CELL];
  // The exit's record itself stays the same. It is repeated in the form of a push, so that
  // listeners for changed cells handle the exit again.
  if (exit) EventMgr.dispatch(GameEvent.MAZE_EVENT_UPDATE, JSON.stringify({ [EXIT_CELL]: exit }));
  showGain(KEY);
}

function showGain(event: FogTowerEventType): void {
  openScreen(WindowType.FogTowerEffectView, event);
}

export function updateMazeHoE(text: string): void {
  // An empty text keeps the stored hoes, but the event and the red dot still follow.
  if (text) {
    const hoes = JSON.parse(text);
    MyData.user.jsonExt.mazeHoe = { count: hoes?.count ?? 0, nextAddTime: hoes?.nextAddTime ?? 0 };
  }
  EventMgr.dispatch(GameEvent.MAZE_ITEM_UPDATE);
  checkMapRed();
}

export function updateScore(score: number): void {
  const maze = ownMaze();
  if (!maze) return;
  maze.score = score;
  checkSeasonRed();
}

/** Stores the items that were gathered so far. */
export function updateReward(text: string): void {
  const maze = ownMaze();
  if (maze) maze.dropMap = JSON.parse(text);
}

export function updateLog(text: string): void {
  const maze = ownMaze();
  if (!maze) return;
  // Here an empty text clears the log.
  maze.log = text ? JSON.parse(text) : {};
  EventMgr.dispatch(GameEvent.MAZE_LOG_UPDATE);
}

/** Stores new questions and shows the last of them. */
export function updateAnswer(text: string): void {
  const maze = ownMaze();
  if (!maze) return;
  const questions: Maze["posAnswer"] = JSON.parse(text);
  maze.posAnswer = { ...maze.posAnswer, ...questions };
  // Undefined if the push contained no question.
  EventMgr.dispatch(GameEvent.MAZE_ANSWER_UPDATE, Object.keys(questions).at(-1));
}

export function updateTask(text: string): void {
  const maze = ownMaze();
  if (!maze) return;
  // Tasks that are absent from the push stay, and a pushed one replaces its whole record.
  maze.posTask = { ...maze.posTask, ...JSON.parse(text) };
  EventMgr.dispatch(GameEvent.MAZE_TASK_UPDATE);
}
