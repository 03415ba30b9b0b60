import { component, holder, image, labelComponent, loader, text } from "#kit/layout/layout.ts";

/** The head of a player with level and frame, for `FacePanel`. The frame extends beyond the component. */
export const FacePanel = component({
  size: [92, 92],
  controllers: { isHold: ["player", "empty"] },
  children: {
    frame: loader([0, 0, 92, 92], { url: "ui://common/faceGround", touchable: true }),
    face: loader([6, 6, 80, 80], { pivot: [0.5, 0.5] }),
    emptyFace: image("common/emptyFace", [6, 6, 80, 80]),
    faceKuang: holder([46, 46, 0, 0], { touchable: false }),
    levelPlate: image("common/levelPill", [51, 70, 48, 26], { visible: false }),
    levelText: text([51, 69, 48, 26], { size: "note", bold: true, align: "center", valign: "middle" }),
  },
  show: { emptyFace: { isHold: ["empty"] } },
});

/** The badge of a player's title, for `UserTitleItem`. */
export const TitleBadge = component({
  size: [188, 64],
  passive: true,
  children: { titleContent: holder([0, 0, 0, 0], { touchable: false }) },
});

/** The place for a skeleton. The icon of the label is the skeleton's name. */
export const UI_DrangonBones = labelComponent({
  size: [100, 100],
  passive: true,
  children: { graph: holder([50, 50, 0, 0], { touchable: false }) },
});

export const UI_Redot = component({
  size: [26, 28],
  passive: true,
  children: { dot: image("common/redDot", [0, 0, 26, 28]) },
});
