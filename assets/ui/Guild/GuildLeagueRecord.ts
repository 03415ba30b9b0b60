/*
 * Lays out the record of league attacks, with one tab for all and one for the player's own. Each
 * row has two separate controllers: side picks the coloured bar at the left, and result sets the
 * word and colour at the right, so any pairing of the two can be shown. The empty controller is
 * apart from page, so it has to be set to fit whichever tab is open.
 */
import { component, image, list, part, text } from "#kit/layout/layout.ts";
import type { EmptyPage } from "../common/frames.ts";
import { tabbedDialog, tabStrip } from "../common/tabs.ts";

const [width, height] = [600, 960];
/**
 * The row and the list share this width, 600 - 56 = 544. In the row, the result ends 16 from the
 * right edge and the text 18 from it. The text can grow in height, and the plate and both bars
 * stick to the row's height so that they can follow a longer report.
 */
const inner = width - 56;

export const RecordTabs = tabStrip(["全部", "我的"], { width: 506, tabWidth: 160 });
/**
 * The count of 2 matches the two names in RecordTabs and the two pages of GuildLeagueRecord, all
 * and own. Two tabs of 160 take 320 of the strip's 506.
 */
export const RecordFrame = tabbedDialog("Guild/RecordTabs", 2);

/** An attack in the league: the attacker, the defender and the result. */
export const GuildFightRecordItem = component({
  size: [inner, 110],
  passive: true,
  controllers: { side: ["own", "rival"], result: ["won", "lost"] },
  children: {
    plate: image("common/paper", [0, 0, inner, 110], { stick: "height" }),
    ownBar: image("Guild/ownBar", [8, 10, 8, 88], { stick: "height" }),
    rivalBar: image("Guild/rivalBar", [8, 10, 8, 88], { stick: "height" }),
    timeTxt: text([28, 10, 300, 28], { size: "note", color: "#8a7148", valign: "middle" }),
    resultTxt: text([inner - 120, 10, 104, 28], {
      size: "label",
      bold: true,
      align: "right",
      valign: "middle",
    }),
    contentTxt: text([28, 42, inner - 46, 56], {
      rich: true,
      size: "label",
      color: "#3d2c12",
      lineSpacing: 6,
      fit: "height",
    }),
  },
  show: { ownBar: { side: ["own"] }, rivalBar: { side: ["rival"] } },
  pages: {
    result: {
      won: { resultTxt: { text: "成功", color: "#0a7d35" } },
      lost: { resultTxt: { text: "失败", color: "#a33b2a" } },
    },
  },
});

/** The attacks of the latest match. */
export const GuildLeagueRecord = component({
  size: [width, height],
  tallAs: ["recordList", "emptyPage"],
  controllers: { page: ["all", "own"], empty: ["no", "yes"] },
  children: {
    frame: part<typeof RecordFrame>("Guild/RecordFrame", [0, 0, width, height], {
      inside: { title: { text: "挑战记录" } },
    }),
    recordList: list([28, 92, inner, height - 200], {
      item: "Guild/GuildFightRecordItem",
      gap: [0, 6],
      select: "none",
    }),
    emptyPage: part<typeof EmptyPage>("common/EmptyPage", [20, 96, 560, 300], {
      icon: "Guild/noLog",
      title: "还没有挑战记录",
      on: { way: "none" },
    }),
  },
  show: { emptyPage: { empty: ["yes"] } },
});
