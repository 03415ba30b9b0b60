/*
 * Builds the rows for the four lists of the friends' window, together with the round buttons that
 * the friends' row uses. The rows begin with the same card, face, name and strength from `player`,
 * and then add their own actions at the right. Where a row has two states, a controller swaps the
 * parts, and the size stays the same.
 */
import type { FacePanel } from "#assets/ui/common/heads.ts";
import { button, buttonComponent, component, group, image, part, text } from "#kit/layout/layout.ts";
import type { Box } from "#kit/layout/source.ts";

/** The rows of the friends' window: a player, with buttons for the possible actions. */

const [width, height] = [544, 100];
const middle = { valign: "middle" } as const;

/**
 * `room` is the width of the name and the strength, which start at 114. It must end before the
 * first action: a friend's 208 ends at 322, and the buttons begin at 330.
 */
const player = (room: number) => ({
  card: image("common/card", [0, 0, width, height]),
  face: part<typeof FacePanel>("common/FacePanel", [12, 8, 92, 92], { scale: 0.9 }),
  nameText: text([114, 14, room, 34], { size: "heading", bold: true, ...middle }),
  fightValueText: text([114, 50, room, 30], {
    text: "最强六人 {fightValue=0}",
    variables: true,
    size: "label",
    color: "#9fb4d6",
    ...middle,
  }),
});

/**
 * Makes a round button from two picture names. The sign is centred across, 13 + 36 / 2 = 31, and
 * sits 2 above the middle of the plate.
 */
const round = (plate: string, sign: string) =>
  buttonComponent({
    size: [62, 64],
    children: {
      plate: image(plate, [0, 0, 62, 64]),
      sign: image(`FriendView/${sign}`, [13, 12, 36, 36]),
    },
  });

export const GiveButton = round("common/roundGreen", "heart");
export const ReciveButton = round("FriendView/roundGold", "gift");
export const ChatButton = round("common/roundBlue", "chat");

/** The button covers the whole row, so that it is easy to hit. */
export const PickButton = buttonComponent({
  size: [width, height],
  controllers: { button: ["up", "selected"] },
  button: { mode: "check", press: "none", sound: "tab" },
  children: {
    chosen: image("common/chosen", [-6, -6, width + 12, height + 12]),
    off: image("common/checkOff", [476, 27, 46, 46]),
    on: image("common/checkOn", [476, 27, 46, 46]),
  },
  show: { chosen: { button: ["selected"] }, off: { button: ["up"] }, on: { button: ["selected"] } },
});

/**
 * While friends are being chosen, the three round buttons disappear and `checkBox` covers the row,
 * so a tap anywhere marks it. `reciveBtn` belongs to a group that starts hidden, so it needs both
 * the group to be visible and the `plain` page.
 */
export const FriendItem = component({
  size: [width, height],
  controllers: { model: ["plain", "choice"] },
  children: {
    ...player(208),
    statusText: text([114, 76, 208, 24], { size: "note", color: "#3ecf8e", ...middle }),
    reciveGroup: group({ visible: false }),
    reciveBtn: button("FriendView/ReciveButton", [330, 18, 62, 64], { group: "reciveGroup" }),
    giveBtn: button("FriendView/GiveButton", [402, 18, 62, 64]),
    chatBtn: button("FriendView/ChatButton", [474, 18, 62, 64]),
    checkBox: button("FriendView/PickButton", [0, 0, width, height]),
  },
  show: {
    reciveBtn: { model: ["plain"] },
    giveBtn: { model: ["plain"] },
    chatBtn: { model: ["plain"] },
    checkBox: { model: ["choice"] },
  },
});

/**
 * A height of 64 from 18 leaves 18 below as well, so the button is centred in the row of 100.
 */
const action = (x: number, wide: number): Box => [x, 18, wide, 64];
const smaller = { inside: { title: { size: "heading" } } } as const;

/**
 * After an application the text takes the exact box of the button, so nothing else in the row
 * moves. The status stands beside the strength, from 290, just past the 284 where `player` ends.
 */
export const FindFriendItem = component({
  size: [width, height],
  controllers: { c1: ["new", "asked"] },
  children: {
    ...player(170),
    statusText: text([290, 50, 110, 30], { size: "note", color: "#3ecf8e", align: "right", ...middle }),
    applyBtn: button("common/BlueButton", action(412, 118), { title: "申请", ...smaller }),
    asked: text(action(412, 118), {
      text: "已申请",
      size: "name",
      color: "#9fb4d6",
      align: "center",
      ...middle,
    }),
  },
  show: { applyBtn: { c1: ["new"] }, asked: { c1: ["asked"] } },
});

/**
 * The two buttons leave 10 between them: 306 + 108 = 414, and the second starts at 424.
 */
export const AddFriendItem = component({
  size: [width, height],
  children: {
    ...player(180),
    refuseBtn: button("common/SteelButton", action(306, 108), { title: "拒绝", ...smaller }),
    agreeBtn: button("common/BlueButton", action(424, 108), { title: "同意", ...smaller }),
  },
});

/**
 * With one button at 400, the name can have 270 and end at 384.
 */
export const BlackFriendItem = component({
  size: [width, height],
  children: {
    ...player(270),
    removeBtn: button("common/SteelButton", action(400, 130), { title: "移出", ...smaller }),
  },
});
