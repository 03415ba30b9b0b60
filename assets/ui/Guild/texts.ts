/*
 * Makes three dialogs from one function, which takes the title, the height of the writing area,
 * the input's options and a maker for the confirm button. That last one is a function because its
 * box is known only after the height is computed.
 */
import { row } from "#kit/layout/boxes.ts";
import { button, component, image, input } from "#kit/layout/layout.ts";
import type { Child } from "#kit/layout/layout.ts";
import type { Button } from "#kit/Button.ts";
import type { Box, InputOptions } from "#kit/layout/source.ts";
import { dialogFrame } from "../common/frames.ts";

/** Dialogs in which the player writes a text for others. */

function dialog(
  title: string,
  room: number,
  options: InputOptions,
  confirmButton: (box: Box) => Child<Button>,
) {
  // The 244 cover what lies above and below the writing area. A room of 76 gives a height of 320:
  // the plate ends at 178, and the buttons start at 212.
  const [width, height] = [560, room + 244];
  const [cancel, confirm] = row([50, height - 108, 460, 72], ["*", "*"], 24);
  return component({
    size: [width, height],
    children: {
      frame: dialogFrame([width, height], title),
      plate: image("common/hollow", [40, 102, 480, room]),
      nametxt: input([58, 108, 444, room - 12], options),
      btnCancel: button("common/BlueButton", cancel!, { title: "取消" }),
      btnConfirm: confirmButton(confirm!),
    },
  });
}

/**
 * For texts of several lines; the name's dialog goes without line spacing.
 */
const several = { size: "name", lineSpacing: 8 } as const;

/**
 * This confirm button takes its caption through the inner `name`, whereas the other two set a
 * `title`.
 */
export const GuildSetName = dialog(
  "军团改名",
  76,
  { size: "button", bold: true, hint: "新的名字", align: "center", valign: "middle" },
  (box) => button("common/PaidDeedButton", box, { inside: { name: { text: "更改" } } }),
);

/**
 * The field is called `nametxt` here too, although it holds a notice.
 */
export const GuildSetNotice = dialog("军团公告", 150, { ...several, hint: "写给成员们的话" }, (box) =>
  button("common/GoldButton", box, { title: "发布" }),
);

export const GuildSetRecuit = dialog("招募成员", 150, { ...several, hint: "说说你的军团" }, (box) =>
  button("common/GoldButton", box, { title: "发送" }),
);
