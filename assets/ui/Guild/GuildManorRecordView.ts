/*
 * Lays out the battle reports of the manor as a dialog with a list of rows. One controller, kind,
 * decides the whole look of a row: its picture, its caption with a colour, and the sentence. The
 * sentences are templates, so the data supplies just the names that go into the braces.
 */
import { component, image, list, part, text } from "#kit/layout/layout.ts";
import { dialogFrame, type EmptyPage } from "../common/frames.ts";
import type { BlueBar } from "../common/values.ts";

/** The player's own actions in the manor, and those of others against him. */

const [width, height] = [540, 960];
const quiet = "#9fb4d6";

/**
 * The colour tells how it ended for the player, not who attacked: good serves won and held, bad
 * serves lost and beaten.
 */
const [good, bad] = ["#7fe6a8", "#ff8a7a"];

/**
 * Makes the overrides for one page of kind. The keys must be the names of the two text children in
 * the row, because the page changes those children.
 */
const line = (title: string, color: string, text: string) => ({
  kindTxt: { text: title, color },
  contentTxt: { text },
});

/**
 * In won and lost the player is the attacker, in held and beaten the defender. Those four need
 * cityName, objName and objGuildName, while settled needs cityName alone. contentTxt has no text
 * of its own, so a new kind needs a page here as well as a picture and its show entry. The
 * sentence and the troops bar both end at 524, 16 from the edge.
 */
export const GuildManorRecordItemRender = component({
  size: [width, 132],
  controllers: { kind: ["settled", "won", "lost", "held", "beaten"] },
  children: {
    card: image("common/card", [0, 0, width, 132]),
    settled: image("GuildManor/settled", [24, 16, 48, 48]),
    won: image("GuildManor/won", [24, 16, 48, 48]),
    lost: image("GuildManor/lost", [24, 16, 48, 48]),
    held: image("GuildManor/held", [24, 16, 48, 48]),
    beaten: image("GuildManor/beaten", [24, 16, 48, 48]),
    kindTxt: text([8, 70, 80, 34], { size: "label", bold: true, align: "center", valign: "middle" }),
    contentTxt: text([98, 10, width - 114, 62], {
      variables: true,
      size: "label",
      color: "#eaf1ff",
      lineSpacing: 4,
      valign: "middle",
    }),
    timeTxt: text([98, 84, 200, 34], { size: "note", color: quiet, valign: "middle" }),
    troopsTxt: text([306, 84, 46, 34], { text: "兵力", size: "note", color: quiet, valign: "middle" }),
    troopsBar: part<typeof BlueBar>("common/BlueBar", [352, 88, 172, 26]),
  },
  show: {
    settled: { kind: ["settled"] },
    won: { kind: ["won"] },
    lost: { kind: ["lost"] },
    held: { kind: ["held"] },
    beaten: { kind: ["beaten"] },
  },
  pages: {
    kind: {
      settled: line("入驻", "#9fe6ff", "入驻了{cityName}"),
      won: line("胜利", good, "在{cityName}击败了{objName}（{objGuildName}）"),
      lost: line("失败", bad, "在{cityName}没能战胜{objName}（{objGuildName}）"),
      held: line("守住", good, "在{cityName}击退了{objName}（{objGuildName}）"),
      beaten: line("落败", bad, "在{cityName}被{objName}（{objGuildName}）击败"),
    },
  },
});

/**
 * The list is 960 - 124 = 836 high and ends at 928, which leaves 32 below it. It has no show
 * entry, so the empty page appears over it.
 */
export const GuildManorRecordView = component({
  size: [580, height],
  tallAs: ["recordList", "emptyPage"],
  controllers: { empty: ["no", "yes"] },
  children: {
    frame: dialogFrame([580, height], "战报"),
    recordList: list([20, 92, width, height - 124], {
      item: "Guild/GuildManorRecordItemRender",
      gap: [0, 8],
      select: "none",
    }),
    emptyPage: part<typeof EmptyPage>("common/EmptyPage", [20, 96, width, 300], {
      icon: "GuildManor/noFight",
      title: "还没有战报，先入驻一处领地吧",
      on: { way: "none" },
    }),
  },
  show: { emptyPage: { empty: ["yes"] } },
});
