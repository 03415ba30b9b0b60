/*
 * Lays out the title screen, the agreement line at its bottom and the entry for testers. The
 * shared scene is spread in first, and the screen adds its own children after it. While cLoad is
 * "loading" the two bars are seen; with "ready" the server pill, the start button and the
 * agreement take over in the same area. A lamp needs two conditions at once, "ready" and its own
 * server_state, so just one of the four is seen. The page "plain" of cMini removes the notice
 * button and the legal text, whatever cLoad says.
 */
import { button, component, image, loader, part, text } from "#kit/layout/layout.ts";
import { type BusyBar, type LoadingBar, scene } from "./pieces.ts";

/** Says that the player accepts the agreement and the privacy guide, with links to both texts. */
export const AgreementLinks = component({
  size: [420, 60],
  passive: true,
  children: {
    words: text([0, 0, 150, 60], {
      text: "我已阅读并同意",
      size: "label",
      color: "#c6d5ee",
      valign: "middle",
    }),
    click1: loader([148, 0, 132, 60], { url: "ui://Preload/UserAgreementLink", touchable: true }),
    click2: loader([278, 0, 132, 60], { url: "ui://Preload/PrivacyLink", touchable: true }),
  },
});

/**
 * Keeps a child at the lower edge when the screen is taller than 1136. The bars, pill, lamps and
 * buttons have to share this rule, or they would drift apart and leave the dark shade behind them.
 * Where another option is needed it is spread, as for the alpha of progress2.
 */
const below = { stick: "bottom" } as const;
/**
 * The state completes the picture name: "Fresh" gives "Preload/lampFresh", so it has to match a
 * key of the package's pictures, capital letter included. All lamps share one box inside the pill,
 * 16 from its left end and level with its middle: 877 + 12 = 860 + 29.
 */
const lamp = (state: string) => image(`Preload/lamp${state}`, [166, 877, 24, 24], below);

/** The title screen. First it shows the loading progress; then the player chooses a server and starts the game. */
export const BigLoadingUI = component({
  size: [640, 1136],
  controllers: {
    cLoad: ["loading", "ready"],
    server_state: ["fresh", "normal", "busy", "maintenance"],
    cMini: ["full", "plain"],
  },
  children: {
    ...scene,
    noticeBtn: button("Preload/NoticeButton", [550, 20, 76, 92]),
    testView: part("Preload/TestEntry", [14, 60, 120, 60], { visible: false }),
    lblVer: text([14, 12, 400, 26], {
      text: "{v=} {code=} {res=}",
      variables: true,
      size: "note",
      color: "#9fb4d6",
      outline: "#0b1220",
    }),

    tipsTxt: text([40, 822, 560, 36], {
      size: "name",
      bold: true,
      outline: "#0b1220",
      align: "center",
      valign: "middle",
      stick: "bottom",
    }),
    progress: part<typeof LoadingBar>("Preload/LoadingBar", [80, 868, 480, 26], below),
    progress2: part<typeof BusyBar>("Preload/BusyBar", [100, 902, 440, 4], { ...below, alpha: 0.5 }),

    changeServerImg: image("Preload/pill", [150, 860, 340, 58], { ...below, touchable: true }),
    lampFresh: lamp("Fresh"),
    lampNormal: lamp("Normal"),
    lampBusy: lamp("Busy"),
    lampMaintenance: lamp("Maintenance"),
    serverNameTxt: text([198, 860, 180, 56], {
      text: "选择区服",
      size: "heading",
      bold: true,
      valign: "middle",
      stick: "bottom",
    }),
    changeTxt: text([380, 860, 60, 56], {
      text: "换服",
      size: "label",
      color: "#9fc4ff",
      align: "right",
      valign: "middle",
      stick: "bottom",
    }),
    changeSign: image("Preload/exchange", [446, 877, 24, 24], below),
    btnStart: button("Preload/MainButton", [130, 930, 380, 88], {
      title: "点击屏幕开始游戏",
      stick: "bottom",
    }),
    selectBtn: button("Preload/AgreeButton", [84, 1018, 64, 56], below),
    servicesTxt: part<typeof AgreementLinks>("Preload/AgreementLinks", [146, 1016, 420, 60], below),
    desc2: text([20, 1072, 600, 46], {
      text: "{wmn=}{approval=}{isbn=}{author=}  {publisher=}\n抵制不良游戏，拒绝盗版游戏。适度游戏益脑，沉迷游戏伤身。",
      variables: true,
      size: "note",
      color: "#8fa3c4",
      align: "center",
      stick: "bottom",
    }),
  },
  show: {
    noticeBtn: { cMini: ["full"] },
    desc2: { cMini: ["full"] },
    progress: { cLoad: ["loading"] },
    progress2: { cLoad: ["loading"] },
    changeServerImg: { cLoad: ["ready"] },
    lampFresh: { cLoad: ["ready"], server_state: ["fresh"] },
    lampNormal: { cLoad: ["ready"], server_state: ["normal"] },
    lampBusy: { cLoad: ["ready"], server_state: ["busy"] },
    lampMaintenance: { cLoad: ["ready"], server_state: ["maintenance"] },
    serverNameTxt: { cLoad: ["ready"] },
    changeTxt: { cLoad: ["ready"] },
    changeSign: { cLoad: ["ready"] },
    btnStart: { cLoad: ["ready"] },
    selectBtn: { cLoad: ["ready"] },
    servicesTxt: { cLoad: ["ready"] },
  },
});

/** Leads testers to the test servers. */
export const TestEntry = component({
  size: [120, 60],
  children: {
    words: text([0, 0, 120, 60], { text: "测试服", size: "label", color: "#7cc4ff", valign: "middle" }),
  },
});
