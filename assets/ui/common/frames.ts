import { button, component, image, text } from "#kit/layout/layout.ts";

/**
 * What windows stand in: a child "frame" of a window is one of these. It grows with the window, its "btnClose" closes
 * it, and its "title" is set where it is used: `part("common/DialogFrame", box, { inside: { title: { text: "设置" } } })`.
 */

/** What every screen has: its ground, the way back within the thumb's reach, its name. */
export const screenParts = {
  ground: image("common/ground", [0, 0, 640, 1136], { stick: ["width", "height"] }),
  btnClose: button("common/BackButton", [18, 1046, 96, 72], { stick: "bottom" }),
  title: text([132, 1046, 260, 66], {
    size: 34,
    bold: true,
    color: "#eaf1ff",
    outline: "#0b1220",
    valign: "middle",
    stick: "bottom",
  }),
};

/** A page of its own. */
export const ScreenFrame = component({ size: [640, 1136], passive: true, children: screenParts });

/** A dialog with its title on a ribbon. */
export const DialogFrame = component({
  size: [560, 420],
  children: {
    panel: image("common/panelGold", [0, 34, 560, 392], { stick: ["width", "height"] }),
    ribbon: image("common/ribbon", [110, 0, 340, 76], { stick: "center" }),
    title: text([140, 0, 280, 70], {
      size: 32,
      bold: true,
      color: "#3a1c00",
      align: "center",
      valign: "middle",
      stick: "center",
    }),
    btnClose: button("common/CloseButton", [508, 14, 60, 62], { stick: "right" }),
  },
});

/** A small window that explains something. */
export const TipsFrame = component({
  size: [480, 300],
  children: {
    panel: image("common/panel", [0, 0, 480, 306], { stick: ["width", "height"] }),
  },
});

/** Shows that the player may tap anywhere to go on. */
export const TapToClose = component({
  size: [640, 30],
  passive: true,
  children: {
    hint: text([0, 0, 640, 30], { text: "点击空白处关闭", size: 20, color: "#9fb4d6", align: "center" }),
  },
});

export const TitleBar = component({
  size: [560, 44],
  passive: true,
  children: {
    mark: image("common/barGold", [0, 10, 8, 24]),
    title: text([20, 0, 520, 44], {
      size: 24,
      bold: true,
      color: "#ffd36a",
      valign: "middle",
      stick: "width",
    }),
  },
});
