/*
 * Builds the window from computed rows instead of writing each task out. `topOf` gives the top of
 * a part, `byTask` turns one part into three numbered children, and `apart` calculates new tops
 * for the first two rows. The page `two` of `offer` applies these, while `show` removes the third
 * card. The names in `show` are the generated ones, so a renamed key in `parts` must be followed
 * there.
 */
import { button, component, group, holder, image, loader, part, text } from "#kit/layout/layout.ts";
import { stars } from "../common/cells.ts";
import { dialogFrame } from "../common/frames.ts";
import { claimed, edged, strong } from "../common/looks.ts";

/** Three tasks with a hero each. Whoever completes all of them gets a fourth hero. */

const rowHeight = 114;
type Task = 1 | 2 | 3;
const tasks: readonly Task[] = [1, 2, 3];
/** The distance of each part from the top of its row. */
const parts = { row: 0, hero: 5, conditionTxt: 8, btnAct: 23, claimed: 27 };
/**
 * The offsets centre each part in the row of 114: `btnAct` starts at 23 and is 68 high, so its
 * middle is at 57. `namesOf` walks through all keys, so a new key also needs a `byTask` call, or
 * `apart` would move a child that does not exist.
 */
type Part = keyof typeof parts;

/**
 * For `btnAct` of task 2 this gives 484 + 124 + 23 = 631. The three rows end at 846.
 */
const topOf = (name: Part, task: Task, first = 484, gap = 10) =>
  first + (task - 1) * (rowHeight + gap) + parts[name];
/**
 * `hero` becomes `hero1`, `hero2` and `hero3` at 489, 613 and 737. `Object.fromEntries` loses the
 * exact keys, so the cast restores them for the type.
 */
const byTask = <Name extends Part, Value>(name: Name, make: (top: number) => Value) =>
  Object.fromEntries(tasks.map((task) => [name + task, make(topOf(name, task))])) as Record<
    `${Name}${Task}`,
    Value
  >;

/** If there are only two heroes, their rows share the height of three. */
const namesOf = (task: Task) =>
  (Object.keys(parts) as Part[]).map((name) => [name, `${name}${task}`] as const);
/**
 * The two rows start at 530 and 692 and end at 806, inside the 484 to 846 of three rows. Only `y`
 * changes.
 */
const apart = ([1, 2] as const).flatMap((task) =>
  namesOf(task).map(([name, child]) => [child, { y: topOf(name, task, 530, 48) }]),
);

const skillAt = (place: number) => part("common/SkillCell", [332 + place * 66, 378, 88, 88], { scale: 0.68 });

/**
 * Each `recive` controller swaps the button and the claimed text of its own task. `tipsTxt` lies
 * on `receivePlate` but is not assigned to `receiveGroup`, so it has to be switched separately.
 */
export const ActivityTimeRecruitmentView = component({
  size: [600, 960],
  controllers: {
    offer: ["all", "two"],
    recive1: ["open", "claimed"],
    recive2: ["open", "claimed"],
    recive3: ["open", "claimed"],
  },
  children: {
    frame: dialogFrame([600, 960], "英雄招募"),
    scene: image("ActivityTimeRecruitment/stage", [22, 84, 556, 386]),
    light: holder([176, 404, 0, 0], { touchable: false }),
    graphHero: holder([176, 400, 0, 0], { touchable: true }),
    imgcamp: loader([318, 104, 52, 52]),
    heroName: text([378, 104, 190, 52], { ...edged, size: "title", fit: "shrink" }),
    starList: stars([314, 164, 250, 30], 4),
    timeCaption: text([318, 206, 240, 28], { ...strong, text: "剩余时间", size: "label", color: "#c3d2ee" }),
    timeTxt: text([318, 232, 240, 36], { ...edged, size: "button", color: "#3ecf8e" }),
    btnTip: button("common/HelpButton", [28, 92, 60, 62]),
    btnTxt: button("common/BlueButton", [318, 282, 200, 64]),
    skillItem0: skillAt(0),
    skillItem1: skillAt(1),
    skillItem2: skillAt(2),
    skillItem3: skillAt(3),
    heroGroup: group({ visible: false }),
    ...byTask("row", (top) => image("common/card", [22, top, 556, rowHeight])),
    ...byTask("hero", (top) => part("common/ItemCell", [34, top, 104, 104])),
    ...byTask("conditionTxt", (top) => text([154, top, 212, 98], { ...strong, size: "heading" })),
    ...byTask("btnAct", (top) =>
      button("common/BlueButton", [380, top, 184, 68], { inside: { title: { size: "heading" } } }),
    ),
    ...byTask("claimed", (top) => text([380, top, 184, 60], { ...claimed, size: "button" })),

    receiveGroup: group(),
    receivePlate: image("common/pill", [70, 866, 460, 52], { group: "receiveGroup" }),
    tipsTxt: text([80, 866, 440, 50], { ...strong, size: "name", color: "#ffe6a3", align: "center" }),
    btnRecive: button("common/GoldButton", [180, 858, 240, 76]),
  },
  show: {
    btnAct1: { recive1: ["open"] },
    btnAct2: { recive2: ["open"] },
    btnAct3: { recive3: ["open"], offer: ["all"] },
    claimed1: { recive1: ["claimed"] },
    claimed2: { recive2: ["claimed"] },
    claimed3: { recive3: ["claimed"] },
    row3: { offer: ["all"] },
    hero3: { offer: ["all"] },
    conditionTxt3: { offer: ["all"] },
  },
  pages: { offer: { two: Object.fromEntries(apart) } },
});
