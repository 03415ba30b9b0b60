import { dotKinds, dotPages, quietDot, speakingDot } from "#assets/ui/common/dots.ts";
import { buttonComponent, holder, image, loader, text } from "#kit/layout/layout.ts";

const name = { size: "note", bold: true, outline: "#0b1220", outlineWidth: 2.5, align: "center" } as const;
/** The dot for an icon that only leads to other icons, or whose offer is always there. */
const imgRed = quietDot(66, 6);

/** An icon at the edge of the screen: an activity or a feature with its name. "mc" holds an animated picture. */
function homeIcon(height: number, plate: number) {
  const [left, inside] = [(78 - plate) / 2, plate - 16];
  return buttonComponent({
    size: [78, height],
    controllers: { lock: ["open", "locked"], dot: dotKinds },
    children: {
      plate: image("common/sign", [left, 0, plate, plate + 2]),
      icon: loader([left + 8, 7, inside, inside]),
      mc: holder([39, 31, 0, 0], { touchable: false }),
      lockSign: image("common/lock", [left + plate - 25, plate - 30, 28, 28]),
      title: text([-6, height - 28, 90, 26], name),
      imgRed: speakingDot(left + plate - 19, -4),
    },
    show: { lockSign: { lock: ["locked"] } },
    pages: {
      dot: dotPages,
      lock: {
        open: { plate: { color: "#ffffff" }, icon: { alpha: 1 }, title: { color: "#eaf1ff" } },
        locked: { plate: { color: "#8e9ab8" }, icon: { alpha: 0.45 }, title: { color: "#9fb4d6" } },
      },
    },
  });
}
export const HomeIcon = homeIcon(90, 64);
/** A lower icon. Five of them fit below one another. */
export const LowIcon = homeIcon(71, 52);

/** The same for a limited offer. The remaining time stands below it. */
export const LimitButton = buttonComponent({
  size: [78, 112],
  children: {
    plate: image("common/sign", [7, 0, 64, 66]),
    icon: image("Home/gift", [15, 7, 48, 48]),
    title: text([-6, 62, 90, 26], { ...name, text: "限时礼包" }),
    lblTime: text([-6, 86, 90, 24], { ...name, size: "note", color: "#ffd36a" }),
    imgRed,
  },
});

/** Folds and unfolds a list of icons. */
export const FoldButton = buttonComponent({
  size: [64, 44],
  controllers: { button: ["up", "selected"] },
  button: { mode: "check" },
  children: {
    plate: image("common/pill", [8, 4, 48, 36]),
    unfold: image("Home/unfold", [20, 10, 24, 24]),
    fold: image("Home/fold", [20, 10, 24, 24]),
    imgRed: quietDot(54, 7),
  },
  show: { unfold: { button: ["up"] }, fold: { button: ["selected"] } },
  // When the list is unfolded, its icons show their own dots.
  pages: { button: { up: { imgRed: { alpha: 1 } }, selected: { imgRed: { alpha: 0 } } } },
});

/** Shows the features that are not needed all the time. */
export const MenuButton = buttonComponent({
  size: [78, 90],
  button: { mode: "check" },
  children: {
    plate: image("common/sign", [7, 0, 64, 66]),
    sign: image("Home/menu", [15, 7, 48, 48]),
    title: text([-6, 62, 90, 26], { ...name, text: "更多" }),
    imgRed,
  },
});
