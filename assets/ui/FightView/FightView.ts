/*
 * Lays out the fight screen on a 640 by 1136 canvas, together with the small buttons, labels and
 * panels that it places. The screen takes these pieces in by path strings such as
 * "FightView/SpeedSwitch", while "part" adds the matching type, so a renamed export has to be
 * changed in the string and in the type. Boxes are x, y, width and height. State enters through
 * controllers: "show" lists the pages on which a child is visible, and "pages" overrides single
 * properties on a page. Code that runs the fight addresses children by their keys, so the keys
 * matter as much as the positions.
 */
import {
  button,
  buttonComponent,
  component,
  digits,
  group,
  holder,
  image,
  input,
  labelComponent,
  list,
  loader,
  part,
  progressComponent,
  shape,
  text,
} from "#kit/layout/layout.ts";
import type { Box } from "#kit/layout/source.ts";
import type { ItemCell } from "../common/cells.ts";
import type { FacePanel } from "../common/heads.ts";
import { cellDot, redDot } from "../common/dots.ts";
import { headTop } from "../common/frames.ts";

/**
 * Spread this before any key that should differ, because the later key wins: the title of
 * WeaponEnergy takes the outline and weight from here, but its own purple from the colour that
 * follows the spread. Horizontal alignment is left out on purpose of reuse, so a text that needs
 * it sets it itself.
 */
const white = { bold: true, color: "#ffffff", outline: "#0b1220", valign: "middle" } as const;
/**
 * Replaces just the colour. Weight, outline and vertical alignment follow any change to the white
 * style above.
 */
const golden = { ...white, color: "#ffd36a" } as const;

// Controls

/** Shows the speed of the fight. A tap changes it. */
export const SpeedSwitch = buttonComponent({
  size: [104, 66],
  controllers: { cSpeed: ["normal", "double"] },
  children: {
    slow: image("common/buttonBlue", [0, 0, 104, 66]),
    fast: image("common/buttonGreen", [0, 0, 104, 66]),
    title: text([0, 1, 104, 54], { text: "×1", size: "title", ...white, align: "center" }),
  },
  show: { slow: { cSpeed: ["normal"] }, fast: { cSpeed: ["double"] } },
  pages: { cSpeed: { double: { title: { text: "×2" } } } },
});

/**
 * Builds a complete button definition from a picture name and a caption, so the buttons made with
 * it keep one geometry. The name has to be a key among the pictures of FightView. The icon is
 * centred on the plate: (64 - 30) / 2 = 17. The red dot gets the same 64 as the width of the
 * button, so a wider plate needs both numbers changed.
 */
const sign = (name: string, words: string) =>
  buttonComponent({
    size: [64, 66],
    children: {
      plate: image("common/buttonBlue", [0, 0, 64, 66]),
      sign: image(`FightView/${name}`, [17, 4, 30, 30]),
      words: text([0, 32, 64, 24], { text: words, size: "note", ...white, align: "center" }),
      imgRed: redDot(64),
    },
  });

/**
 * These are separate exports because the screen names them in strings, for instance
 * "FightView/BuffButton". SuperBuffButton serves two children of the screen, btnSuperBossBuff and
 * btnKingBonus, so a change to it shows in both.
 */
export const BuffButton = sign("buffs", "状态");
export const BonusButton = sign("bonuses", "加成");
export const ChatButton = sign("chat", "聊天");
export const SuperBuffButton = sign("crown", "增益");

/** A camp bonus of a lineup, with the number of heroes. */
export const RaceItem = labelComponent({
  size: [44, 40],
  passive: true,
  children: {
    icon: loader([0, 2, 36, 36]),
    title: text([20, 18, 24, 22], { size: "note", ...white, align: "right" }),
  },
});

/**
 * The bar lies 3 units inside its track on all four sides: 20 + 3 = 23 and 32 + 3 = 35 for the
 * corner, 166 - 6 = 160 and 16 - 6 = 10 for the size. Move or resize the two together, or the bar
 * will no longer sit evenly in the track.
 */
export const WeaponEnergy = progressComponent({
  size: [206, 60],
  passive: true,
  children: {
    plate: image("FightView/pillMagic", [0, 4, 206, 52]),
    title: text([0, 6, 206, 26], { size: "note", ...white, color: "#e6ccff", align: "center" }),
    track: image("common/barTrack", [20, 32, 166, 16]),
    bar: image("common/barMagic", [23, 35, 160, 10]),
  },
});

/** A line of the chat below the fight. */
export const FightChat = component({
  size: [612, 34],
  children: {
    plate: image("common/pill", [0, 0, 612, 34], { alpha: 0.7 }),
    listChat: list([12, 2, 588, 30], { item: "Home/HomeChatItem", select: "none" }),
    imgRed: cellDot(618),
  },
});

// Additions for some kinds of fights

export const TierTreasure = component({
  size: [210, 74],
  children: {
    plate: image("common/pillGold", [0, 0, 210, 74]),
    chest: image("FightView/chest", [12, 16, 42, 42]),
    tier: text([62, 6, 140, 30], { text: "{count=一}阶宝藏", variables: true, size: "label", ...golden }),
    hurt: text([62, 36, 140, 28], { size: "note", ...white, rich: true, fit: "shrink" }),
  },
});

/**
 * The icon ends at 32 and the label starts at 36, filling the rest of the 110 units. TowerState
 * places two of these in the area where its descTxt3 stands. That works because its controller
 * shows the text on "waits" and the costs on "earns", never both at once.
 */
export const CostItem = labelComponent({
  size: [110, 34],
  passive: true,
  children: { icon: loader([0, 1, 32, 32]), title: text([36, 0, 74, 34], { size: "note", ...golden }) },
});

/** The progress of the player's run through the endless tower. */
export const TowerState = component({
  size: [290, 116],
  controllers: { c1: ["waits", "earns"] },
  children: {
    plate: image("common/hollow", [0, 0, 290, 116]),
    descTxt1: text([12, 10, 84, 42], { size: "name", ...golden, fit: "shrink" }),
    descTxt2: text([12, 62, 268, 48], { size: "note", color: "#eaf1ff", lineSpacing: 2, valign: "middle" }),
    descTxt3: text([100, 10, 184, 48], { size: "note", color: "#b9cbe8", lineSpacing: 2, valign: "middle" }),
    costM1: part<typeof CostItem>("FightView/CostItem", [100, 10, 110, 34]),
    costM2: part<typeof CostItem>("FightView/CostItem", [194, 10, 110, 34]),
  },
  show: { descTxt3: { c1: ["waits"] }, costM1: { c1: ["earns"] }, costM2: { c1: ["earns"] } },
});

/** The button for comments on a fight that everybody can watch. */
export const CommentBar = component({
  size: [460, 60],
  children: {
    plate: image("common/hollow", [0, 2, 292, 56]),
    textInput: input([14, 4, 264, 52], { size: "label", hint: "发送弹幕", valign: "middle", maxLength: 30 }),
    btnSend: button("common/BlueButton", [300, 0, 92, 62], {
      title: "发送",
      inside: { title: { size: "name" } },
    }),
    btnHide: button("FightView/HideButton", [398, 0, 62, 62]),
  },
});

/** Crossed out while the comments are hidden. */
export const HideButton = buttonComponent({
  size: [62, 62],
  controllers: { button: ["up", "selected"] },
  button: { mode: "check" },
  children: {
    plate: image("common/buttonBlue", [0, 0, 62, 62]),
    eye: image("FightView/eye", [12, 7, 38, 38]),
    hidden: image("FightView/mute", [12, 7, 38, 38]),
  },
  show: { eye: { button: ["up"] }, hidden: { button: ["selected"] } },
});

// The screen

/** A player's side beside the number of the round. */
const player = (isLeft: boolean) => {
  // The two sides mirror each other on the 640 wide screen. On the left the words run from 98 to
  // 98 + 162 = 260; on the right they run from 380 to 542, and 640 - 542 is 98 again. The right
  // side aligns its texts to the right, so that they end next to the portrait instead of leaving a
  // gap there. The bands follow the same rule: 56 to 276 against 364 to 584. Change a number on
  // one side and its counterpart has to move too.
  const [face, words, width] = isLeft ? [14, 98, 162] : [550, 380, 162];
  const align = isLeft ? "left" : "right";
  return {
    band: image(`FightView/band${isLeft ? "Self" : "Enemy"}`, [isLeft ? 56 : 364, 30, 220, 72]),
    face: part<typeof FacePanel>("common/FacePanel", [face, headTop, 92, 92], { scale: 0.82 }),
    name: text([words, 32, width, 34], { size: "label", ...white, align, fit: "shrink" }),
    power: text([words, 66, width, 34], { size: "heading", ...golden, align }),
    races: list([isLeft ? 14 : 406, 102, 220, 42], {
      item: "FightView/RaceItem",
      flow: "row",
      gap: [4, 0],
      scroll: "none",
      select: "none",
      align,
    }),
  };
};

/**
 * Both sides are built once, and the screen then picks their pieces one by one. This lets it give
 * them the numbered keys, such as face1 and face2, and put both bands before both portraits in its
 * list of children.
 */
const self = player(true);
const enemy = player(false);

/** For parts between the fighters: they move with the fight, which is lower on tall phones. */
const amongFighters = { stick: "bottom", stickTo: "sceneLoader" } as const;

/**
 * For parts within the thumb's reach: they stick to the "floor", which is the lower edge of the screen or the bar of
 * the home screen.
 */
const floor = 1018;
/**
 * The name in "stickTo" is the key of the empty holder in the screen, not the constant 1018, so
 * renaming that child breaks the link. The function below measures upwards from the same floor and
 * keeps lower edges level: a height of 66 gives y = 1018 - 40 - 66 = 912, a height of 62 gives
 * 916, and both end at 978. The 40 units left under the row make room for the chat line, which
 * starts at 982.
 */
const low = { stick: "bottom", stickTo: "floor" } as const;
const atFloor = (x: number, width: number, height = 66): Box => [x, floor - 40 - height, width, height];

/**
 * The order of the children matters: the opaque "dark" comes first, or it would cover the rest.
 * The lower row fills 14 to 626 with gaps of 8 to 10 units, so a wider button there pushes into
 * its neighbour. The two damage texts appear through groupSumHurt, which starts hidden.
 * btnSuperBossBuff and btnKingBonus share one box, so showing both stacks them. With several waves
 * the round number rises from 28 to 14, which frees the lower part of the plate for the counters.
 */
export const FightView = component({
  size: [640, 1136],
  controllers: {
    isSuperBuff: ["no", "yes"],
    isDownView: ["no", "yes"],
    kingBonus: ["no", "yes"],
    type: ["one", "several"],
    isTreasure: ["no", "yes"],
    xukong: ["no", "yes"],
    isBarrage: ["no", "yes"],
    hasBoss: ["no", "yes"],
  },
  children: {
    dark: shape([0, 0, 640, 1136], { color: "#1b1730", colorAlpha: 1, stick: ["width", "height"] }),
    ground: loader([0, 0, 640, 1136], { sizing: "fill", stick: ["width", "height"], touchable: false }),
    sceneLoader: holder([0, 0, 640, 1136]),
    shadeTop: image("FightView/shadeTop", [0, 0, 640, 150]),
    floor: holder([0, floor, 640, 0], { stick: "bottom" }),
    shadeBottom: image("FightView/shadeBottom", [0, floor - 120, 640, 240], low),

    band1: self.band,
    band2: enemy.band,
    face1: self.face,
    face2: enemy.face,
    name1: self.name,
    name2: enemy.name,
    labelFight1: self.power,
    labelFight2: enemy.power,
    listRace1: self.races,
    listRace2: enemy.races,
    roundPlate: image("FightView/round", [264, 24, 112, 74]),
    txt_round: text([264, 28, 112, 54], { size: "button", ...white, align: "center", fit: "shrink" }),
    waves: text([268, 62, 46, 24], {
      text: "波次",
      size: "note",
      ...white,
      color: "#b9cbe8",
      align: "right",
    }),
    curCount: text([316, 60, 22, 28], { size: "label", ...golden, align: "right" }),
    allCount: text([339, 62, 36, 24], { text: "/{count=1}", variables: true, size: "note", ...white }),

    bossStatusGraph: holder([160, 108, 470, 96]),
    groupSumHurt: group({ visible: false }),
    sumHurtName: text([200, 314, 240, 30], {
      text: "总伤害",
      ...amongFighters,
      size: "label",
      ...white,
      align: "center",
      group: "groupSumHurt",
    }),
    labelSumHurt: digits([170, 340, 300, 60], {
      ...amongFighters,
      font: "BattleFont4",
      text: "0",
      size: 50,
      align: "center",
      group: "groupSumHurt",
    }),

    com_switch: part<typeof SpeedSwitch>("FightView/SpeedSwitch", atFloor(14, 104), low),
    btnBuffDetail: button("FightView/BuffButton", atFloor(126, 64), low),
    weaponBar: part<typeof WeaponEnergy>("FightView/WeaponEnergy", atFloor(272, 206, 62), low),
    btnPlusDetail: button("FightView/BonusButton", atFloor(198, 64), low),
    btn_jumpOver: button("common/GoldButton", atFloor(486, 140), { title: "跳过", ...low }),
    fastTips: image("FightView/hint", [6, floor - 154, 150, 46], low),
    fastTipsTxt: text([6, floor - 153, 150, 34], {
      text: "可以开启2倍速啦",
      size: "note",
      bold: true,
      color: "#3a1c00",
      align: "center",
      valign: "middle",
      ...low,
    }),
    homeChat: part<typeof FightChat>("FightView/FightChat", [14, floor - 36, 612, 34], low),

    btnSuperBossBuff: button("FightView/SuperBuffButton", [562, 310, 64, 66], {
      visible: false,
      ...amongFighters,
    }),
    btnKingBonus: button("FightView/SuperBuffButton", [562, 310, 64, 66], amongFighters),
    btnChatBarrage: button("FightView/ChatButton", [14, 310, 64, 66], { visible: false, ...amongFighters }),
    barrageView: part<typeof CommentBar>("FightView/CommentBar", [160, 202, 460, 60]),
    tierTreasure: part<typeof TierTreasure>("FightView/TierTreasure", [416, 212, 210, 74]),

    descCom: part<typeof TowerState>("FightView/TowerState", [170, 106, 290, 108]),
    clickLoader: loader([470, 158, 156, 130], { touchable: true }),
    frameItem: part<typeof ItemCell>("common/ItemCell", [506, 168, 104, 104], { scale: 0.8 }),
    descTxt: text([460, 252, 176, 28], { size: "note", ...golden, align: "center" }),
    imgRed: image("common/redDot", [580, 158, 26, 28], { visible: false }),
  },
  show: {
    btnKingBonus: { kingBonus: ["yes"] },
    waves: { type: ["several"] },
    curCount: { type: ["several"] },
    allCount: { type: ["several"] },
    tierTreasure: { isTreasure: ["yes"] },
    descCom: { xukong: ["yes"] },
    clickLoader: { xukong: ["yes"] },
    frameItem: { xukong: ["yes"] },
    descTxt: { xukong: ["yes"] },
    barrageView: { isBarrage: ["yes"] },
  },
  pages: {
    type: { several: { txt_round: { y: 14 } } },
    // These texts stand lower, because the names of skills appear under the health bar of a boss.
    hasBoss: { yes: { sumHurtName: { y: 348 }, labelSumHurt: { y: 372 } } },
  },
});
