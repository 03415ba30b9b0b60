/*
 * Lays out the page for sharing and invitations: the daily share with its reward at the top, the
 * invited players in the middle, and the list of invitation goals below. The page names the two
 * item components by path and leaves their number and content to be filled in. Each goal shows one
 * of three things in the same place, chosen by `cStatus`: the invite button, the claim button or a
 * note that the reward is taken.
 */
import type { ItemCell } from "#assets/ui/common/cells.ts";
import type { FacePanel } from "#assets/ui/common/heads.ts";
import type { GoldBar, GreenBar } from "#assets/ui/common/values.ts";
import { button, component, image, list, part, text } from "#kit/layout/layout.ts";
import type { Box } from "#kit/layout/source.ts";

const quiet = "#9fb4d6";
/**
 * Reaches into the button component and changes the size of its `title` child, so it depends on
 * that name.
 */
const small = { inside: { title: { size: "name" } } } as const;
/**
 * Shared by both buttons and the note of a goal. They would cover each other without the `show`
 * rules, which leave exactly one visible in each status.
 */
const action: Box = [436, 20, 148, 64];

/** A goal for invitations with its reward. */
export const ShareActivityTaskItem = component({
  size: [604, 104],
  controllers: { cStatus: ["claimed", "running", "reached"] },
  children: {
    card: image("common/card", [0, 0, 604, 104]),
    comReward: part<typeof ItemCell>("common/ItemCell", [14, 10, 104, 104], { scale: 0.8 }),
    lblTask: text([116, 14, 310, 34], { size: "name", bold: true, valign: "middle", fit: "shrink" }),
    barProgress: part<typeof GreenBar>("common/GreenBar", [116, 58, 296, 24]),
    btnInvite: button("common/BlueButton", action, { title: "去邀请", ...small }),
    btnOpt: button("common/GoldButton", action, { title: "领取", ...small }),
    done: text(action, {
      text: "已领取",
      size: "label",
      color: quiet,
      align: "center",
      valign: "middle",
    }),
  },
  show: {
    btnInvite: { cStatus: ["running"] },
    btnOpt: { cStatus: ["reached"] },
    done: { cStatus: ["claimed"] },
  },
  pages: { cStatus: { claimed: { card: { alpha: 0.6 }, lblTask: { color: quiet } } } },
});

/** A player whom the player has invited, or a free place. */
export const ShareActivityPlayerItem = component({
  size: [98, 126],
  passive: true,
  children: {
    headItem: part<typeof FacePanel>("common/FacePanel", [6, 0, 92, 92], { scale: 0.94 }),
    lblName: text([-4, 94, 106, 28], {
      size: "note",
      align: "center",
      valign: "middle",
      fit: "cut",
    }),
  },
});

/**
 * `variables` is on so that `{value}` and `{count}` in the labels can be replaced by numbers. The
 * row of players below the second heading is 522 wide, which is exactly five items: 5 * 98 + 4 *
 * 8. Their names reach 4 beyond the item on both sides and so just meet in the gap of 8.
 */
const heading = (box: Box, label: string) =>
  text(box, { text: label, variables: true, size: "heading", bold: true, valign: "middle" });

/** The rewards for sharing the game and inviting others. */
export const ShareActivityPage = component({
  size: [640, 900],
  passive: true,
  controllers: { cShare: ["ready", "cooling"] },
  children: {
    shareCard: image("common/card", [18, 12, 604, 150]),
    comReward: part<typeof ItemCell>("common/ItemCell", [36, 34, 104, 104]),
    imgRed: image("common/redDot", [124, 26, 26, 28], { visible: false }),
    lblShare: heading([160, 34, 270, 36], "今日分享{value}次"),
    pgbShare: part<typeof GoldBar>("common/GoldBar", [160, 82, 260, 26]),
    hint: text([160, 114, 270, 28], { text: "达成后点礼物领取", size: "label", color: quiet }),
    btnShare: button("common/GoldButton", [440, 50, 164, 72], { title: "分享" }),

    guestCard: image("common/hollow", [18, 176, 604, 186]),
    guestTxt: heading([40, 184, 500, 36], "已邀请{count}位好友"),
    listPlayer: list([59, 230, 522, 126], {
      item: "ActivityWonderfulView/ShareActivityPlayerItem",
      flow: "row",
      gap: [8, 0],
      select: "none",
    }),

    listTask: list([18, 376, 604, 520], {
      item: "ActivityWonderfulView/ShareActivityTaskItem",
      gap: [0, 10],
      margin: [0, 4, 0, 8],
      select: "none",
      stick: "height",
    }),
  },
});
