/*
 * Builds the dialog for one territory out of smaller components: a card with the yield and its
 * effects, and below it a list with one row per player. GuildManorInfoView places the card and
 * names the row component as its list item. The pieces refer to one another by path strings such
 * as "Guild/GuildManorInfoItem", which have to agree with the names of the exports. Controllers
 * choose what is visible, while texts and loaders that have no value here wait for the data of the
 * territory.
 */
import { row } from "#kit/layout/boxes.ts";
import { button, component, image, list, loader, part, text } from "#kit/layout/layout.ts";
import type { Box } from "#kit/layout/source.ts";
import { dialogFrame, type EmptyPage } from "../common/frames.ts";
import type { FacePanel } from "../common/heads.ts";
import type { BlueBar } from "../common/values.ts";
import { strong } from "../common/looks.ts";

/** A territory of the manor: its yield, its owner, and the players who have settled there. */

const quiet = "#9fb4d6";
/**
 * Effect compares its color with this constant to choose the sign, so it is a flag as well as a
 * colour. A loss given in another red would get a plus.
 */
const bad = "#ff8a7a";
/**
 * The width is that of the content. The dialog is 580 wide, which leaves (580 - 540) / 2 = 20 on
 * both sides.
 */
const [width, height] = [540, 1000];

/** An effect that raises or lowers everybody's yield in the territory. It is faint while it is not active. */
const Effect = (sign: string, title: string, color: string) =>
  component({
    size: [166, 66],
    controllers: { on: ["no", "yes"] },
    children: {
      plate: image("common/hollow", [0, 0, 166, 66]),
      sign: image(`GuildManor/${sign}`, [10, 18, 30, 30]),
      name: text([46, 4, 114, 28], { text: title, size: "note", color: quiet, valign: "middle" }),
      valueTxt: text([46, 30, 114, 30], {
        ...strong,
        text: `${color === bad ? "-" : "+"}{value}%`,
        variables: true,
        size: "name",
        color,
      }),
    },
    pages: { on: { no: { sign: { alpha: 0.35 }, name: { alpha: 0.5 }, valueTxt: { alpha: 0.35 } } } },
  });

/**
 * The sign is already part of the text, so the value is a plain amount: 20 gives "+20%".
 */
export const OccupiedEffect = Effect("troops", "占领加成", "#7fe6a8");
export const MonopolizedEffect = Effect("monopoly", "独占加成", "#ffc36a");
/**
 * Passing bad turns the sign into a minus: 20 gives "-20%", and a value of -20 would give "--20%".
 */
export const CrowdedEffect = Effect("crowd", "拥挤减产", bad);

/**
 * The row is 540 - 28 = 512 wide. Without its two gaps of 8 it leaves 496, about 165 for one of
 * three equal boxes, which is why Effect is drawn 166 wide.
 */
const [first, second, third] = row([14, 176, width - 28, 66], ["*", "*", "*"], 8) as [Box, Box, Box];

/**
 * The holder, free and quiet texts lie in the same box, and state shows exactly one of them: both
 * occupied and monopolized use holderTxt. The three effects stay visible on a free territory too,
 * and a quiet one replaces them with noEffectTxt. The joined controller is independent of state
 * and swaps the two buttons, which also share a box.
 */
export const GuildManorInfoItem = component({
  size: [width, 258],
  controllers: { state: ["free", "occupied", "monopolized", "quiet"], joined: ["no", "yes"] },
  children: {
    panel: image("common/card", [0, 0, width, 258]),
    picture: loader([6, 4, 164, 164]),
    icon: loader([182, 16, 40, 40]),
    yieldTxt: text([230, 14, 160, 44], { ...strong, size: "heading", color: "#ffd36a" }),
    holderTxt: text([182, 64, 344, 36], { ...strong, rich: true, size: "name", fit: "shrink" }),
    freeTxt: text([182, 64, 344, 36], {
      text: "还没有军团占领",
      size: "label",
      color: quiet,
      valign: "middle",
    }),
    quietTxt: text([182, 64, 344, 36], {
      text: "安宁之地，没有争夺",
      size: "label",
      color: "#9fe0a8",
      valign: "middle",
    }),
    btnJoin: button("common/GoldButton", [182, 106, 200, 66], { title: "入驻" }),
    btnExit: button("common/SteelButton", [182, 106, 200, 66], { title: "撤离" }),
    occupied: part<typeof OccupiedEffect>("Guild/OccupiedEffect", first),
    monopolized: part<typeof MonopolizedEffect>("Guild/MonopolizedEffect", second),
    crowded: part<typeof CrowdedEffect>("Guild/CrowdedEffect", third),
    noEffectTxt: text([14, 182, width - 28, 60], {
      text: "收益不受占领和拥挤影响",
      size: "label",
      color: quiet,
      align: "center",
      valign: "middle",
    }),
  },
  show: {
    holderTxt: { state: ["occupied", "monopolized"] },
    freeTxt: { state: ["free"] },
    quietTxt: { state: ["quiet"] },
    occupied: { state: ["free", "occupied", "monopolized"] },
    monopolized: { state: ["free", "occupied", "monopolized"] },
    crowded: { state: ["free", "occupied", "monopolized"] },
    noEffectTxt: { state: ["quiet"] },
    btnJoin: { joined: ["no"] },
    btnExit: { joined: ["yes"] },
  },
});

/**
 * The two controllers are independent: own swaps the plain card for the gold one, and mate only
 * recolours guildTxt. Neither of them touches btnAttack, so its visibility is not tied to them.
 */
export const GuildManorInfoMemberItemRender = component({
  size: [width, 116],
  controllers: { own: ["no", "yes"], mate: ["no", "yes"] },
  children: {
    card: image("common/card", [0, 0, width, 116]),
    cardOwn: image("common/cardGold", [0, 0, width, 116]),
    face: part<typeof FacePanel>("common/FacePanel", [14, 14, 92, 92], { scale: 0.9 }),
    nameTxt: text([112, 8, 186, 36], { ...strong, size: "heading", fit: "shrink" }),
    guildTxt: text([112, 44, 186, 28], { size: "label", color: quiet, valign: "middle", fit: "shrink" }),
    powerSign: image("GuildManor/fight", [302, 12, 26, 26]),
    combatTxt: text([332, 8, 92, 36], { ...strong, size: "name", color: "#ffd36a" }),
    troopsTxt: text([112, 76, 46, 28], { text: "兵力", size: "note", color: quiet, valign: "middle" }),
    troopsBar: part<typeof BlueBar>("common/BlueBar", [158, 78, 256, 26]),
    btnAttack: button("common/BlueButton", [424, 26, 104, 64], {
      title: "进攻",
      inside: { title: { size: "heading" } },
    }),
  },
  show: { card: { own: ["no"] }, cardOwn: { own: ["yes"] } },
  pages: { mate: { yes: { guildTxt: { color: "#7fe6a8" } } } },
});

/**
 * The list starts at 398 and is 1000 - 430 = 570 high, so it ends at 968 and leaves 32 below it.
 * The empty page begins at the same place and is shown over the list, which no controller hides.
 * Both names also appear in tallAs, so a renamed child has to be changed there as well.
 */
export const GuildManorInfoView = component({
  size: [580, height],
  tallAs: ["memberList", "emptyPage"],
  controllers: { empty: ["no", "yes"] },
  children: {
    frame: dialogFrame([580, height]),
    info: part<typeof GuildManorInfoItem>("Guild/GuildManorInfoItem", [20, 88, width, 258]),
    countTxt: text([26, 352, width - 12, 40], { ...strong, size: "label", color: "#cfe0ff", fit: "shrink" }),
    memberList: list([20, 398, width, height - 430], {
      item: "Guild/GuildManorInfoMemberItemRender",
      gap: [0, 8],
      select: "none",
    }),
    emptyPage: part<typeof EmptyPage>("common/EmptyPage", [20, 398, width, 300], {
      icon: "GuildManor/noSettler",
      title: "这里还没有人，快来入驻吧",
      on: { way: "none" },
    }),
  },
  show: { emptyPage: { empty: ["yes"] } },
});
