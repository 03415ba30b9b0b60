/*
 * Lays out the dialog for choosing a guild flag: a grid of flag buttons above a cancel and a
 * confirm button. A flag shows its frame on the selected page of its button controller.
 */
import { row } from "#kit/layout/boxes.ts";
import { button, buttonComponent, component, image, list, loader } from "#kit/layout/layout.ts";
import { dialogFrame } from "../common/frames.ts";

/**
 * The frame of the chosen flag reaches 7 beyond the item on each side, which still fits in the
 * grid's column gap of 8 and its margins.
 */
export const GuildFlagItemRender = buttonComponent({
  size: [100, 108],
  controllers: { button: ["up", "selected"] },
  children: {
    plate: image("common/hollow", [0, 0, 100, 108]),
    icon: loader([8, 10, 84, 84]),
    chosen: image("common/chosen", [-7, -7, 114, 122]),
  },
  show: { chosen: { button: ["selected"] } },
});

/**
 * Five flags of 100 with four gaps of 8 take 532, and two margins of 14 fill the list's 560. Two
 * rows need 2 * 108 + 12 + 20 = 248 of its 250.
 */
const [width, height] = [600, 460];
/**
 * Each button gets (500 - 24) / 2 = 238, starting at 50 and 312.
 */
const [cancel, confirm] = row([50, 354, 500, 72], ["*", "*"], 24);

export const GuildFlagSelectView = component({
  size: [width, height],
  children: {
    frame: dialogFrame([width, height], "选择旗帜"),
    guildFlagList: list([20, 90, 560, 250], {
      item: "Guild/GuildFlagItemRender",
      flow: "grid",
      columns: 5,
      gap: [8, 12],
      margin: [14, 10, 14, 10],
    }),
    btnCancel: button("common/BlueButton", cancel!, { title: "取消" }),
    btnConfirm: button("common/GoldButton", confirm!, { title: "确定" }),
  },
});
