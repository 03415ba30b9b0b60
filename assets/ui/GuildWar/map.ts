/*
 * Builds the war map from the table of strongholds and surrounds it with the controls of the page.
 * Each table row becomes an entry in "places", which yields one hold and, for level 1, a column of
 * smoke; both go into WarMap, which WarMapFrame makes scrollable and GuildWarCityPage puts beneath
 * everything else. Components refer to each other by path strings such as "GuildWar/WarHold", so
 * these must match the exported names. The land's size, the tiles' size and the foot of a hold
 * come from the same module as the drawn land, which keeps picture and positions in step. The time
 * bars and holdTime also serve dialogs outside the map.
 */
import { holdFoot, height, tileHeight, tileWidth, width } from "#assets/art/warLand.ts";
import { legionWarStronghold } from "#assets/tables/legionWarStronghold.ts";
import type { HomeChat } from "#assets/ui/Home/chat.ts";
import {
  button,
  buttonComponent,
  type Child,
  component,
  image,
  list,
  loader,
  part,
  progressComponent,
  text,
} from "#kit/layout/layout.ts";
import { swing } from "#kit/layout/movements.ts";
import type { Box } from "#kit/layout/source.ts";
import type { FacePanel } from "../common/heads.ts";
import { redDot } from "../common/dots.ts";
import { headTop } from "../common/frames.ts";

/** The map on which the guilds fight, and the controls around it. */

const written = { bold: true, align: "center", valign: "middle", fit: "shrink" } as const;

// A hold on the map

/** How long a hold has had its present owner. When the bar is full, the owner earns nothing more there. */
const timeBar = (color: string) =>
  progressComponent({
    size: [168, 20],
    passive: true,
    children: {
      track: image("common/barTrack", [0, 0, 168, 20], { stick: ["width", "height"] }),
      bar: image(`common/bar${color}`, [3, 3, 162, 14], { stick: "height" }),
    },
  });
/**
 * The colour is the end of a picture's name, so "Green" loads "common/barGreen". The bar lies 3
 * inside the track on every side: 168 - 6 = 162 wide and 20 - 6 = 14 high.
 */
export const AllyTime = timeBar("Green");
/**
 * WarHold puts this bar and AllyTime into the same box and lets "owner" show one of them, since
 * the colour is fixed inside each component and cannot be changed by a page.
 */
export const EnemyTime = timeBar("Red");
/**
 * holdTime stretches this one to other sizes than 168 by 20, for example 330 by 26 in the hold's
 * dialog. That is why the track sticks to both width and height.
 */
export const HoldTime = timeBar("Gold");

/** The same as a golden bar with the time on it. */
export const holdTime = ([x, y, width, height]: Box) => ({
  timeBar: part<typeof HoldTime>("GuildWar/HoldTime", [x, y, width, height]),
  timeTxt: text([x, y - 2, width, height + 2], {
    size: "note",
    bold: true,
    outline: "#0b1220",
    outlineWidth: 3,
    align: "center",
    valign: "middle",
  }),
});

/**
 * The name is that of the child to move, so it must stay equal to the keys "enemy" and "ally" in
 * WarHold. Only the horizontal scale changes, which makes the flag look as if it turned in the
 * wind.
 */
const waving = (name: "ally" | "enemy") => swing(name, 850, { scaleX: 1 }, { scaleX: 0.78 });
/**
 * The pivot at the left edge keeps the cloth fastened to the pole while it narrows. The pole
 * covers 177 to 185 and the cloth starts at 181, its middle; at a scale of 0.78 the cloth is 39
 * wide and ends at 220 instead of 231. With a central pivot it would come loose from the pole at
 * each swing.
 */
const cloth = (color: string) => image(`GuildWar/banner${color}`, [181, 6, 50, 32], { pivot: [0, 0.5] });

/** "owner" is an enemy, the player's guild, or nobody. */
export const WarHold = buttonComponent({
  size: [240, 226],
  controllers: {
    owner: ["enemy", "ally", "free"],
    held: ["free", "held"],
    mine: ["no", "yes"],
    button: ["up", "selected"],
  },
  button: { press: "none" },
  children: {
    ring: image("GuildWar/ring", [10, 80, 220, 92]),
    picture: loader([34, -34, 172, 172]),
    pole: image("common/pole", [177, 0, 8, 90]),
    enemy: cloth("Enemy"),
    ally: cloth("Ally"),
    plate: image("GuildWar/plate", [48, 134, 144, 54]),
    plateAlly: image("GuildWar/plateAlly", [28, 134, 184, 56]),
    plateEnemy: image("GuildWar/plateEnemy", [28, 134, 184, 56]),
    nameTxt: text([34, 137, 172, 25], { ...written, size: "note" }),
    guildTxt: text([34, 161, 172, 25], { ...written, size: "note" }),
    targetTxt: text([52, 161, 136, 25], { ...written, size: "note", color: "#ffd36a" }),
    timeBar: part<typeof EnemyTime>("GuildWar/EnemyTime", [36, 193, 168, 20]),
    timeBar2: part<typeof AllyTime>("GuildWar/AllyTime", [36, 193, 168, 20]),
    timeTxt: text([36, 191, 168, 22], { ...written, size: "note", outline: "#0b1220", outlineWidth: 3 }),
  },
  show: {
    ring: { button: ["selected"] },
    pole: { held: ["held"] },
    enemy: { held: ["held"], owner: ["enemy"] },
    ally: { held: ["held"], owner: ["ally"] },
    plate: { held: ["free"] },
    plateAlly: { held: ["held"], owner: ["ally"] },
    plateEnemy: { held: ["held"], owner: ["enemy"] },
    guildTxt: { held: ["held"] },
    targetTxt: { held: ["free"] },
    timeBar: { held: ["held"], owner: ["enemy"] },
    timeBar2: { held: ["held"], owner: ["ally"] },
    timeTxt: { held: ["held"] },
  },
  pages: {
    owner: {
      enemy: { guildTxt: { color: "#ff9b8f" } },
      ally: { guildTxt: { color: "#7fe8b0" } },
      free: { nameTxt: { color: "#c9d6ee" } },
    },
    mine: { yes: { guildTxt: { color: "#ffd36a" } } },
  },
  transitions: { life: [waving("enemy"), waving("ally")] },
});

// The map

const tiles = Object.fromEntries(
  Array.from({ length: 8 }, (_, index): [string, Child] => [
    `bg${index}`,
    loader([(index % 4) * tileWidth, Math.floor(index / 4) * tileHeight, tileWidth, tileHeight], {
      sizing: "stretch",
    }),
  ]),
);

/**
 * The index is taken here, before any sorting or filtering, so that "item3" and "smoke3" both
 * belong to row 3 of the table whatever order they are drawn in.
 */
const places = legionWarStronghold.rows.map(({ pointCoordinate: [x, y], level }, index) => ({
  x,
  y,
  level,
  index,
}));
/**
 * The order of the keys becomes the order of drawing. Rows 0 and 1 with y = 300 and y = 100 give
 * "item1" first and "item0" above it. Names such as "item0" keep their order of insertion, whereas
 * bare numbers as keys would be put back into numeric order by JavaScript. toSorted returns a new
 * array, so "places" itself stays in table order.
 */
const holds = Object.fromEntries(
  // From the farthest to the nearest, because near holds cover far ones.
  places
    .toSorted((a, b) => a.y - b.y)
    .map(({ x, y, index }): [string, Child] => [`item${index}`, part("GuildWar/WarHold", [x, y, 240, 226])]),
);

/** Smoke rises from the power plants. */
const smoke = Object.fromEntries(
  places
    .filter(({ level }) => level === 1)
    .map(({ x, y, index }): [string, Child] => [
      `smoke${index}`,
      part("common/Smoke", [x + holdFoot[0] - 52, y - 92, 80, 130], { touchable: false }),
    ]),
);

export const WarMap = component({
  size: [width, height],
  passive: true,
  children: {
    ...tiles,
    land: image("GuildWar/land", [0, 0, width, height]),
    ...holds,
    ...smoke,
  },
});

/** The visible part of the map. The player scrolls it. */
export const WarMapFrame = component({
  size: [640, 950],
  scroll: { direction: "both" },
  children: { map: part<typeof WarMap>("GuildWar/WarMap", [0, 0, width, height]) },
});

// The latest fight

const head = (x: number) => part<typeof FacePanel>("common/FacePanel", [x, 13, 92, 92], { scale: 0.5 });

/** The first player is the winner. "type" says whether he has defended the hold or taken it. */
export const GuildWarMsgItem = component({
  size: [314, 72],
  passive: true,
  controllers: { type: ["defended", "taken"] },
  children: {
    plate: image("GuildWar/news", [0, 0, 314, 72]),
    firstHead: head(9),
    firstTxt: text([60, 9, 80, 26], {
      size: "note",
      bold: true,
      color: "#ffd36a",
      valign: "middle",
      fit: "shrink",
    }),
    defended: text([60, 36, 80, 26], { text: "守住据点", size: "note", color: "#7fe8b0", valign: "middle" }),
    taken: text([60, 36, 80, 26], { text: "夺下据点", size: "note", color: "#ffb38a", valign: "middle" }),
    crossed: image("GuildWar/crossed", [141, 22, 28, 28]),
    secondHead: head(246),
    secondTxt: text([171, 20, 74, 30], { size: "note", color: "#9fb4d6", valign: "middle", fit: "shrink" }),
  },
  show: { defended: { type: ["defended"] }, taken: { type: ["taken"] } },
});

// The list of all holds

export const GuildWarTargetItem = component({
  size: [336, 66],
  controllers: { stripe: ["no", "yes"] },
  children: {
    stripe: image("common/hollow", [0, 0, 336, 66], { alpha: 0.7 }),
    nameTxt: text([14, 0, 172, 64], {
      size: "label",
      bold: true,
      rich: true,
      valign: "middle",
      fit: "shrink",
    }),
    timeTxt: text([196, 0, 130, 64], { size: "note", color: "#9fe6ff", align: "center", valign: "middle" }),
    btnGo: button("common/BlueButton", [196, 2, 132, 62], { inside: { title: { size: "label" } } }),
  },
  show: { stripe: { stripe: ["yes"] } },
});

// The page

/** A round button with its name below. */
export const WarButton = buttonComponent({
  size: [78, 90],
  controllers: { button: ["up", "selected"] },
  children: {
    plate: image("common/sign", [7, 0, 64, 66]),
    icon: loader([15, 7, 48, 48]),
    title: text([-6, 62, 90, 26], {
      size: "note",
      bold: true,
      outline: "#0b1220",
      outlineWidth: 2.5,
      align: "center",
    }),
    imgRed: redDot(74),
  },
});

/**
 * Splits a strip of the given width into a sign of 30, a space of 4 and a box for the text.
 * fact(14, 206, "time") puts the sign at 14 and the text in [48, 4, 172, 42], which ends at 220,
 * the end of the strip. The cast is needed because the array would otherwise be inferred as
 * number[].
 */
const fact = (x: number, wide: number, icon: string) => ({
  sign: image(`GuildWar/${icon}`, [x, 10, 30, 30]),
  box: [x + 34, 4, wide - 34, 42] as Box,
});
/**
 * The strips must not overlap and must end within the 604 of WarState: they cover 14 to 220, 226
 * to 412 and 416 to 592. Widening one means moving or narrowing its neighbours.
 */
const [time, cool, spells] = [fact(14, 206, "time"), fact(226, 186, "sword"), fact(416, 176, "spell")];
/**
 * It sets no colour, and "rich" lets the text carry its own markup. OwnHold spreads it too and
 * then replaces the size.
 */
const told = { size: "label", bold: true, rich: true, valign: "middle", fit: "shrink" } as const;

/** The time left in the battle, and the time until the player can attack again. */
export const WarState = component({
  size: [604, 50],
  children: {
    plate: image("common/pill", [0, 0, 604, 50]),
    timeSign: time.sign,
    endTxt: text(time.box, told),
    coolSign: cool.sign,
    coolTxt: text(cool.box, told),
    spellSign: spells.sign,
    buffTxt: text(spells.box, told),
  },
});

/** The player's own hold: it is protected, there is none, or it is open to attacks. */
export const OwnHold = component({
  size: [604, 72],
  controllers: { state: ["protected", "none", "open"] },
  children: {
    plate: image("common/panel", [0, 0, 604, 76]),
    castle: image("GuildWar/castle", [18, 16, 38, 38]),
    none: text([70, 0, 520, 70], {
      text: "你还没有据点，选一处空据点出发吧",
      size: "label",
      color: "#b9cbe8",
      valign: "middle",
    }),
    nameTxt: text([70, 0, 224, 70], { ...told, size: "name" }),
    shield: image("GuildWar/shield", [298, 20, 30, 30]),
    protectTxt: text([334, 0, 128, 70], { size: "label", color: "#9fe6ff", valign: "middle", fit: "shrink" }),
    btnGo: button("common/BlueButton", [472, 5, 120, 62], {
      title: "前往",
      inside: { title: { size: "name" } },
    }),
  },
  show: {
    none: { state: ["none"] },
    nameTxt: { state: ["protected", "open"] },
    btnGo: { state: ["protected", "open"] },
    shield: { state: ["protected"] },
    protectTxt: { state: ["protected"] },
  },
});

/**
 * The list is 336 wide, exactly the width of GuildWarTargetItem, with 16 left on both sides of the
 * panel. Panel and list both stick to the height, so the list grows with its panel on a taller
 * page.
 */
export const HoldList = component({
  size: [368, 560],
  children: {
    panel: image("common/panel", [0, 0, 368, 560], { stick: "height" }),
    targetList: list([16, 16, 336, 526], {
      item: "GuildWar/GuildWarTargetItem",
      select: "none",
      stick: "height",
    }),
  },
});

/**
 * Later children lie above earlier ones, so the map comes first. The embers cover the whole page
 * but are not touchable, or they would keep the player from scrolling the map. Both messages start
 * at -315 with a width of 314, so they end at -1, just outside the left edge, and must be moved to
 * be seen. The list of holds ends at 176 + 368 = 544 and leaves the round buttons at 554 free, so
 * "btnList" can still be reached while the list is open.
 */
export const GuildWarCityPage = component({
  size: [640, 950],
  controllers: { list: ["folded", "open"] },
  children: {
    map: part<typeof WarMapFrame>("GuildWar/WarMapFrame", [0, 0, 640, 950], { stick: "height" }),
    embers: part("common/embers", [0, 0, 640, 1330], { touchable: false, alpha: 0.8 }),
    shade: image("Home/topShade", [0, 0, 640, 110], { alpha: 0.7 }),
    state: part<typeof WarState>("GuildWar/WarState", [18, headTop, 604, 50]),
    msg1: part<typeof GuildWarMsgItem>("GuildWar/GuildWarMsgItem", [-315, 86, 314, 72]),
    msg2: part<typeof GuildWarMsgItem>("GuildWar/GuildWarMsgItem", [-315, 164, 314, 72]),
    btnTeam: button("GuildWar/WarButton", [554, 86, 78, 90], { title: "队伍", icon: "GuildWar/teams" }),
    btnReward: button("GuildWar/WarButton", [554, 182, 78, 90], { title: "战功", icon: "GuildWar/rewards" }),
    btnList: button("GuildWar/WarButton", [554, 278, 78, 90], { title: "据点", icon: "GuildWar/holds" }),
    holdList: part<typeof HoldList>("GuildWar/HoldList", [176, 180, 368, 560], { stick: "height" }),
    mine: part<typeof OwnHold>("GuildWar/OwnHold", [18, 784, 604, 72], { stick: "bottom" }),
    chat: part<typeof HomeChat>("Home/HomeChat", [10, 866, 620, 64], { stick: "bottom" }),
  },
  show: { holdList: { list: ["open"] } },
});
