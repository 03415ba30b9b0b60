/*
 * Lays out a server picker with a narrow column of page tabs at the left and the servers of a page
 * at the right. The tabs are radio buttons in a list with single selection, so choosing one
 * releases the other; the server rows keep no selection and act as plain buttons. A row's `state`
 * picks one coloured flag and the word on it. The lists find their rows by folder and export name,
 * so renaming an export means changing the string too.
 */
import { buttonComponent, component, image, list, text } from "#kit/layout/layout.ts";
import { row } from "#kit/layout/boxes.ts";
import { dialogFrame } from "../common/frames.ts";

/**
 * The gold picture is 70 tall in a tab of 64. The 6 that stick out fit into the gap of 8 between
 * tabs. The title turns dark on the selected page to stay readable on gold.
 */
export const ServerPageItem = buttonComponent({
  size: [160, 64],
  controllers: { button: ["up", "selected"] },
  button: { mode: "radio", press: "none" },
  children: {
    off: image("common/card", [0, 0, 160, 64]),
    on: image("common/buttonGold", [0, 0, 160, 70]),
    title: text([6, 0, 148, 58], {
      size: "label",
      bold: true,
      color: "#b9cbe8",
      align: "center",
      valign: "middle",
    }),
  },
  show: { off: { button: ["up"] }, on: { button: ["selected"] } },
  pages: { button: { selected: { title: { color: "#3a1c00" } } } },
});

/**
 * Shares its box with `flag`, so that each word sits exactly on its flag; move both together.
 */
const word = (label: string) =>
  text([258, 20, 64, 34], {
    text: label,
    size: "note",
    bold: true,
    align: "center",
    valign: "middle",
  });
/**
 * The state's name is also the picture's name in the LoadingUI folder.
 */
const flag = (state: string) => image(`LoadingUI/${state}`, [258, 20, 64, 34]);

/**
 * A new state needs a page, a flag, a word, two show entries and a picture. roleImg and currImg
 * share one box and do not follow `state`.
 */
export const ServerItem = buttonComponent({
  size: [336, 76],
  controllers: { state: ["fresh", "normal", "busy", "maintenance"] },
  children: {
    plate: image("common/card", [0, 0, 336, 76]),
    serverTxt: text([14, 6, 70, 58], { size: "name", bold: true, color: "#ffd36a", valign: "middle" }),
    nameTxt: text([86, 6, 132, 58], { size: "name", bold: true, valign: "middle" }),
    roleImg: image("LoadingUI/role", [220, 22, 30, 30]),
    currImg: image("LoadingUI/current", [220, 22, 30, 30]),
    fresh: flag("fresh"),
    freshTxt: word("新服"),
    normal: flag("normal"),
    normalTxt: word("流畅"),
    busy: flag("busy"),
    busyTxt: word("爆满"),
    maintenance: flag("maintenance"),
    maintenanceTxt: word("维护"),
  },
  show: {
    fresh: { state: ["fresh"] },
    freshTxt: { state: ["fresh"] },
    normal: { state: ["normal"] },
    normalTxt: { state: ["normal"] },
    busy: { state: ["busy"] },
    busyTxt: { state: ["busy"] },
    maintenance: { state: ["maintenance"] },
    maintenanceTxt: { state: ["maintenance"] },
  },
});

/**
 * The tabs get 164 and the servers the rest: 540 - 164 - 16 = 360, starting at x = 214. A row of
 * 336 is centred there with 12 on each side.
 */
const [pages, servers] = row([34, 104, 540, 660], [164, "*"], 16);

/** All game servers in pages. The first page shows the servers on which the player has a role. */
export const ServerListView = component({
  size: [608, 800],
  controllers: { c1: ["closable", "choosing"] },
  children: {
    // An invisible area behind the dialog. It catches taps beside the dialog.
    bgImg: image("common/hollow", [-400, -800, 1408, 2400], { alpha: 0, touchable: true }),
    frame: dialogFrame([608, 800], "选择区服"),
    hollow: image("common/hollow", [200, 92, 382, 684]),
    pageList: list(pages, { item: "LoadingUI/ServerPageItem", gap: [0, 8], select: "single" }),
    serverList: list(servers, { item: "LoadingUI/ServerItem", gap: [0, 8], select: "none", align: "center" }),
    onlyTxt: text([34, 110, 540, 90], {
      text: "这里只有一个区服，\n你已经在其中了",
      size: "name",
      color: "#b9cbe8",
      align: "center",
      valign: "middle",
      visible: false,
    }),
  },
});
