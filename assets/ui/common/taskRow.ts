/*
 * Lays out a task's row and the button that leads to the task. In a row, the controller `type`
 * decides which of three children stands at the right end: the button to go, the button to claim,
 * or the note that the reward is claimed. The controller `gifts` moves the title and the progress
 * bar aside when there are two rewards.
 */
import { button, buttonComponent, component, image, list, part, text } from "#kit/layout/layout.ts";
import type { GreenBar } from "./values.ts";
import { claimed, strong } from "./looks.ts";

/** Leads to the place where the player can do a task. If he cannot do it yet, the button looks locked. */
export const GoButton = buttonComponent({
  size: [108, 64],
  controllers: { lock: ["open", "locked"] },
  children: {
    plate: image("common/buttonBlue", [0, 0, 108, 64]),
    lockedPlate: image("common/buttonSteel", [0, 0, 108, 64]),
    title: text([6, 2, 96, 52], {
      ...strong,
      text: "前往",
      size: "name",
      align: "center",
      outline: "#1c4a85",
      outlineWidth: 1.5,
    }),
    lockSign: image("common/lock", [39, 14, 30, 30]),
  },
  show: {
    plate: { lock: ["open"] },
    lockedPlate: { lock: ["locked"] },
    title: { lock: ["open"] },
    lockSign: { lock: ["locked"] },
  },
});

const inMiddle = { stick: "middle" } as const;

/** A task with its rewards, its progress and its button. `TaskRow` fills the component, which can grow taller. */
export function taskRow(width: number, height: number) {
  // The top of a child that is `high` tall and centred in the row: in a row of 104, `middle(64)`
  // is 20. The cards are 4 shorter than the row, so `itemList` goes 2 higher to be centred on the
  // card.
  const middle = (high: number) => (height - high) / 2;
  // Shared by both buttons and the note, of which `type` shows one at a time. It ends 14 before
  // the right edge, the same margin that `itemList` has on the left.
  const action = [width - 122, middle(64), 108, 64] as const;
  // Leaves a gap of 12 before the button: at width 604 the texts run from 110 to 470 and the
  // button starts at 482. With two gifts, x grows by 90 and the width shrinks by 90, so the right
  // end stays put.
  const texts = width - 244;
  return component({
    size: [width, height],
    controllers: { type: ["running", "finished", "claimed"], gifts: ["one", "two"] },
    children: {
      card: image("common/card", [0, 0, width, height - 4], { stick: "height" }),
      cardGold: image("common/cardGold", [0, 0, width, height - 4], { stick: "height" }),
      itemList: list([14, middle(82) - 2, 172, 82], {
        ...inMiddle,
        item: "common/MiddleCell",
        flow: "row",
        gap: [8, 0],
        scroll: "none",
        select: "none",
      }),
      titleText: text([110, middle(84), texts, 42], {
        ...strong,
        ...inMiddle,
        size: "name",
        fit: "shrink",
      }),
      progressBar: part<typeof GreenBar>("common/GreenBar", [110, middle(84) + 48, texts, 26], inMiddle),
      guideBtn: button("common/GoButton", action, inMiddle),
      reciveBtn: button("common/GoldButton", action, { ...inMiddle, inside: { title: { size: "name" } } }),
      got: text([action[0], action[1], 108, 58], { ...claimed, ...inMiddle, size: "name" }),
    },
    show: {
      card: { type: ["running", "claimed"] },
      cardGold: { type: ["finished"] },
      guideBtn: { type: ["running"] },
      reciveBtn: { type: ["finished"] },
      got: { type: ["claimed"] },
    },
    pages: {
      type: { claimed: { itemList: { alpha: 0.5 }, titleText: { alpha: 0.6 }, progressBar: { alpha: 0.5 } } },
      gifts: {
        two: { titleText: { x: 200, width: texts - 90 }, progressBar: { x: 200, width: texts - 90 } },
      },
    },
  });
}
