import { placeKey, type PlaceName, places } from "#assets/art/places.ts";
import { airKey } from "#declarations/lands.ts";
import { button, component, image, labelComponent, loader, part, text } from "#kit/layout/layout.ts";
import type { Box } from "#kit/layout/source.ts";

/**
 * What windows stand in: a child "frame" of a window is one of these. It grows with the window, its "btnClose" closes
 * it, and its "title" is set where it is used: `part("common/DialogFrame", box, { inside: { title: { text: "设置" } } })`.
 */

/**
 * Where a screen stands: on the whole page, between the two bars of the home screen, or as a page of the bottom bar,
 * which needs no way back. Each box is the room for the content; the tabs of a `tabbedFrame` take its last 62.
 */
export const rooms = {
  whole: [18, 80, 604, 942],
  betweenBars: [18, 122, 604, 782],
  barPage: [18, 122, 604, 876],
} satisfies Record<string, Box>;

/** The server's notices pass over the upper edge: what one reads or taps on a whole page begins here. */
export const headTop = 26;

/** Explains a screen, in its upper corner. */
export const cornerHelp = (x = 562) => button("common/HelpButton", [x, headTop, 60, 62]);

const ground = image("common/ground", [0, 0, 640, 1136], { stick: ["width", "height"] });

const whole = { sizing: "none", align: "left", valign: "top" } as const;
/** Texts on panels that let the ground through are read before the air is seen. */
const faint = { alpha: 0.7 };

/** A place, and what drifts through its air. */
export const Place = component({
  size: [640, 1330],
  passive: true,
  children: {
    picture: loader([0, 0, 640, 1330], whole),
    air: loader([0, 0, 640, 1330], { ...whole, ...faint }),
  },
});

const airOf = (place: PlaceName) => airKey(places[place].air);

/** The place of a feature, as `assets/art/places.ts` has it, behind everything else of a screen. */
export const placeGround = (place?: PlaceName) =>
  part<typeof Place>("common/Place", [0, 0, 640, 1330], {
    inside: place ? { picture: { icon: placeKey(place) }, air: { icon: airOf(place) } } : {},
    touchable: false,
  });

/** The air alone, over a ground that a screen has of its own. */
export const placeAir = (place: PlaceName) =>
  part(airOf(place), [0, 0, 640, 1330], { ...faint, touchable: false });

/** The way back within the thumb's reach, and the screen's name beside it. */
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

/** For a window without `showBottom`. */
export const ScreenFrame = component({ size: [640, 1136], passive: true, children: screenParts.whole });

/** For `WindowOptionType.SCREEN`, which leaves both bars in sight. */
export const InnerScreenFrame = component({
  size: [640, 1136],
  passive: true,
  children: screenParts.betweenBars,
});

/** A screen's frame, with its name and the place that it stands in. */
export const screenFrame = (title: string, place: PlaceName) =>
  part<typeof ScreenFrame>("common/ScreenFrame", [0, 0, 640, 1136], {
    inside: {
      title: { text: title },
      "place/picture": { icon: placeKey(place) },
      "place/air": { icon: airOf(place) },
    },
  });

/** The main action of a screen, at its foot beside the way back. It grows to the left. */
export const footButton = (title: string, { width = 244 } = {}) =>
  button("common/GoldButton", [622 - width, 1046, width, 72], { title, stick: "bottom" });

/** The name of a dialog on its ribbon. */
export const dialogTitle = {
  size: "title",
  bold: true,
  color: "#eaf1ff",
  align: "center",
  valign: "middle",
} as const;

/** What makes the frame of a dialog. A place may have panels of its own. */
export const dialogParts = (panel: string, ribbon: string, color: string) => ({
  panel: image(panel, [0, 34, 560, 392], { stick: ["width", "height"] }),
  ribbon: image(`common/${ribbon}`, [110, 0, 340, 76], { stick: "center" }),
  title: text([140, 0, 280, 70], { ...dialogTitle, color, stick: "center" }),
  btnClose: button("common/CloseButton", [508, 14, 60, 62], { stick: "right" }),
});

/** A dialog with its title on a ribbon. */
export const DialogFrame = component({
  size: [560, 420],
  children: dialogParts("common/panelSteel", "ribbonSteel", dialogTitle.color),
});

/** The same in gold, for what is given and offered. */
export const GiftFrame = component({
  size: [560, 420],
  children: dialogParts("common/panelGold", "ribbon", "#3a1c00"),
});

/** A dialog's frame with its name; `kind` "GiftFrame" for rewards and offers. */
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

/** Shows that the player may tap anywhere to go on. */
export const TapToClose = component({
  size: [640, 30],
  passive: true,
  children: {
    // What lies under the tips may have texts of its own just here.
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

/** What a page says that has nothing to show, and the way to change that. The icon is an `emptySign`. */
export const EmptyPage = labelComponent({
  size: [560, 400],
  controllers: { way: ["shown", "none"] },
  children: {
    icon: loader([170, 0, 220, 220]),
    title: text([10, 244, 540, 40], { size: "heading", color: "#b9cbe8", align: "center", valign: "middle" }),
    btnGoto: button("common/GoldButton", [160, 308, 240, 72]),
  },
  show: { btnGoto: { way: ["shown"] } },
});
