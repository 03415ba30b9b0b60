import { furtherEvents } from "#assets/tables/shadiaotype.ts";
import { FogTowerEventType as Event } from "#declarations/boards.ts";

/** The layout of the floors of the fog tower. The key of a cell is "column,row", like "12,8". Both start at 1. */

const [columns, rows] = [12, 8];
export const entry = "1,1";
export const exit = `${columns},${rows}`;

const cells = Array.from({ length: columns * rows }, (_, index) => {
  return `${(index % columns) + 1},${Math.floor(index / columns) + 1}`;
});

/** The neighbours of each cell. */
const sides = new Map(
  cells.map((cell) => {
    const [column = 0, row = 0] = cell.split(",").map(Number);
    const all = [
      `${column - 1},${row}`,
      `${column},${row + 1}`,
      `${column + 1},${row}`,
      `${column},${row - 1}`,
    ];
    return [cell, all.filter((side) => cells.includes(side))];
  }),
);
/** Empty for a key that is not a cell. */
const beside = (cell: string): readonly string[] => sides.get(cell) ?? [];

/** The cells that can be reached from the entry. */
export function reachable(isOpen: (cell: string) => boolean): Set<string> {
  const reached = new Set([entry]);
  // The loop also visits the cells that it adds.
  for (const cell of reached) for (const next of beside(cell)) if (isOpen(next)) reached.add(next);
  return reached;
}

/** Whether a cell can be dug. It must have a neighbour that can be reached. */
export const isAtHand = (cell: string, reached: ReadonlySet<string>): boolean =>
  beside(cell).some((next) => reached.has(next));

/** The events that every floor has, and how often. They can be on any cell. */
const usual: readonly (readonly [event: number, count: number])[] = [
  [Event.GIFT_2, 1],
  [Event.MONEY, 1],
  [Event.DIAMOND, 1],
  [furtherEvents.quiz, 1],
  [furtherEvents.puzzle, 1],
  [Event.TASK, 1],
  [Event.MONSTER_2, 2],
  [Event.MONSTER_1, 4],
  [Event.GIFT_1, 4],
];
const plates = 3;
/** The smallest distance of the key and the boss from the entry. */
const far = 7;

const isFar = (cell: string) => {
  const [column = 0, row = 0] = cell.split(",").map(Number);
  return column + row - 2 >= far;
};

export function shuffled<Entry>(entries: readonly Entry[]): Entry[] {
  const rest = [...entries];
  return entries.map(() => rest.splice(Math.floor(Math.random() * rest.length), 1)[0]!);
}

/**
 * Chooses the hidden events of a new floor. Cells that are missing in the result hide nothing. Steel only surrounds a
 * treasure in a corner, so everything else can be reached with hoes. `isFree` tells which cells may get an event.
 */
export function layFloor(isFree: (cell: string) => boolean): Map<string, number> {
  const hidden = new Map<string, number>([
    [entry, Event.ENTER_POINT],
    [exit, Event.EXIT_POINT],
  ]);
  const places = shuffled(cells.filter((cell) => !hidden.has(cell) && isFree(cell)));

  function put(event: number, fits: (cell: string) => boolean = () => true): void {
    const index = places.findIndex(fits);
    if (index >= 0) hidden.set(places.splice(index, 1)[0]!, event);
  }

  const waysWithout = (plate?: string) =>
    reachable((cell) => cell !== plate && hidden.get(cell) !== Event.STEEL);
  const cutsOffNothing = (plate: string) => {
    const ways = waysWithout();
    return ways.has(plate) && waysWithout(plate).size === ways.size - 1;
  };

  const [vault] = shuffled([`${columns},1`, `1,${rows}`]);
  put(Event.GIFT_2, (cell) => cell === vault);
  for (const door of beside(vault!)) put(Event.STEEL, (cell) => cell === door);
  put(Event.KEY, isFar);
  put(Event.BOSS, isFar);
  for (let plate = 0; plate < plates; plate++) put(Event.STEEL, cutsOffNothing);
  for (const [event, count] of usual) for (let one = 0; one < count; one++) put(event);
  return hidden;
}
