import { placeKey, type PlaceName, places } from "#assets/art/places.ts";
import { airKey } from "#declarations/lands.ts";
import { button, component, image, labelComponent, loader, part, text } from "#kit/layout/layout.ts";
import type { Box } from "#kit/layout/source.ts";

/**
 * The frames of windows. A window has one of these as its child "frame". The frame grows with the window, and its
 * "btnClose" closes the window. The window sets the "title" where it uses the frame: `part("common/DialogFrame", box,
 * { inside: { title: { text: "设置" } } })`.
 */

/**
 * The areas for the content of a screen. It can fill the whole page or lie between the two bars of the home screen. It
 * can also be a page of the bottom bar, which needs no back button. The tabs of a `tabbedFrame` take the last 62
 * pixels of each area.
 */
export const rooms = {
  whole: [18, 80, 604, 942],
  betweenBars: [18, 122, 604, 782],
  barPage: [18, 122, 604, 876],
} satisfies Record<string, Box>;

/** The server's notices pass along the upper edge. On a whole page, texts and controls begin below them, at this y. */
export const headTop = 26;

/** The help button in the upper corner of a screen. */
export const cornerHelp = (x = 562) => button("common/HelpButton", [x, headTop, 60, 62]);

const ground = image("common/ground", [0, 0, 640, 1136], { stick: ["width", "height"] });

const whole = { sizing: "none", align: "left", valign: "top" } as const;
/** The air is faint, so that texts on transparent panels stay readable. */
const faint = { alpha: 0.7 };

/** A landscape, with the things that drift through its air. */
export const Place = component({
  size: [640, 1330],
  passive: true,
  children: {
    picture: loader([0, 0, 640, 1330], whole),
    air: loader([0, 0, 640, 1330], { ...whole, ...faint }),
  },
});

const airOf = (place: PlaceName) => airKey(places[place].air);

/** The landscape of a feature, from `assets/art/places.ts`. It stands behind everything else of a screen. */
export const placeGround = (place?: PlaceName) =>
  part<typeof Place>("common/Place", [0, 0, 640, 1330], {
    inside: place ? { picture: { icon: placeKey(place) }, air: { icon: airOf(place) } } : {},
    touchable: false,
  });

/** Only the air, for a screen with its own background. */
export const placeAir = (place: PlaceName) =>
  part(airOf(place), [0, 0, 640, 1330], { ...faint, touchable: false });

/** The back button within the thumb's reach, with the screen's name beside it. */
function wayBack(top: number) {
  return {
    btnClose: button("common/BackButton", [18, top, 96, 72], { stick: "bottom" }),
    title: text([132, top, 260, 66], {
      size: "title",
      bold: true,
      color: "#eaf1ff",
      outline: "#0b1220",
      valign: "middle",
      stick: "bottom",
    }),
  };
}

const grounds = { ground, place: placeGround() };

export const screenParts = {
  whole: { ...grounds, ...wayBack(1046) },
  betweenBars: { ...grounds, ...wayBack(928) },
  barPage: grounds,
};

/** For windows without `showBottom`. */
export const ScreenFrame = component({ size: [640, 1136], passive: true, children: screenParts.whole });

/** For `WindowOptionType.SCREEN`, where both bars stay visible. */
export const InnerScreenFrame = component({
  size: [640, 1136],
  passive: true,
  children: screenParts.betweenBars,
});

/** A screen's frame with its name and its landscape. */
export const screenFrame = (title: string, place: PlaceName) =>
  part<typeof ScreenFrame>("common/ScreenFrame", [0, 0, 640, 1136], {
    inside: {
      title: { text: title },
      "place/picture": { icon: placeKey(place) },
      "place/air": { icon: airOf(place) },
    },
  });

/**
 * The button for the main action of a screen. It stands at the foot beside the back button. A wider button extends to
 * the left.
 */
export const footButton = (title: string, { width = 244 } = {}) =>
  button("common/GoldButton", [622 - width, 1046, width, 72], { title, stick: "bottom" });

/** The look of a dialog's name on its ribbon. */
export const dialogTitle = {
  size: "title",
  bold: true,
  color: "#eaf1ff",
  align: "center",
  valign: "middle",
} as const;

/** The parts of a dialog's frame. A feature can use its own panels. */
export const dialogParts = (panel: string, ribbon: string, color: string) => ({
  panel: image(panel, [0, 34, 560, 392], { stick: ["width", "height"] }),
  ribbon: image(`common/${ribbon}`, [110, 0, 340, 76], { stick: "center" }),
  title: text([140, 0, 280, 70], { ...dialogTitle, color, stick: "center" }),
  btnClose: button("common/CloseButton", [508, 14, 60, 62], { stick: "right" }),
});

/** The frame of a dialog, with the title on a ribbon. */
export const DialogFrame = component({
  size: [560, 420],
  children: dialogParts("common/panelSteel", "ribbonSteel", dialogTitle.color),
});

/** The same in gold, for rewards and offers. */
export const GiftFrame = component({
  size: [560, 420],
  children: dialogParts("common/panelGold", "ribbon", "#3a1c00"),
});

/** A dialog's frame with its name. Rewards and offers use the `kind` "GiftFrame". */
export const dialogFrame = (
  [width, height]: readonly [width: number, height: number],
  title = "",
  kind: "DialogFrame" | "GiftFrame" = "DialogFrame",
) =>
  part<typeof DialogFrame>(`common/${kind}`, [0, 0, width, height], { inside: { title: { text: title } } });

/** A small window that explains something. */
export const TipsFrame = component({
  size: [480, 300],
  children: {
    panel: image("common/panel", [0, 0, 480, 306], { stick: ["width", "height"] }),
  },
});

/** Says that a tap anywhere closes the window. */
export const TapToClose = component({
  size: [640, 30],
  passive: true,
  children: {
    // The plate covers texts that can stand behind the hint.
    plate: image("common/pill", [214, -6, 212, 40]),
    hint: text([0, 0, 640, 28], { text: "点击空白处关闭", size: "label", color: "#9fb4d6", align: "center" }),
  },
});

export const TitleBar = component({
  size: [560, 44],
  passive: true,
  children: {
    mark: image("common/barSteel", [0, 10, 8, 24]),
    title: text([20, 0, 520, 44], {
      size: "heading",
      bold: true,
      color: "#eaf1ff",
      valign: "middle",
      stick: "width",
    }),
  },
});

/**
 * Replaces the content of an empty page. It explains why the page is empty; the button leads to a way to change that.
 * The icon is an `emptySign`.
 */
export const EmptyPage = labelComponent({
  size: [560, 400],
  controllers: { way: ["shown", "none"] },
  children: {
    icon: loader([170, 0, 220, 220], { stick: "center" }),
    title: text([10, 244, 540, 40], {
      size: "heading",
      color: "#b9cbe8",
      align: "center",
      valign: "middle",
      stick: "width",
    }),
    btnGoto: button("common/GoldButton", [160, 308, 240, 72], { stick: "center" }),
  },
  show: { btnGoto: { way: ["shown"] } },
});
