import { buttonComponent, component, image, list, text } from "#kit/layout/layout.ts";
import { lineupParts } from "./FightReadyView.ts";
import { footButton } from "../common/frames.ts";

/** A lineup that the player can change. */
export const FormationTab = buttonComponent({
  size: [226, 60],
  controllers: { button: ["up", "selected"] },
  button: { press: "none" },
  children: {
    off: image("common/card", [0, 0, 226, 60]),
    on: image("common/cardGold", [0, 0, 226, 60]),
    title: text([12, 0, 202, 58], {
      size: "name",
      bold: true,
      color: "#b9cbe8",
      align: "center",
      valign: "middle",
      fit: "shrink",
    }),
  },
  show: { off: { button: ["up"] }, on: { button: ["selected"] } },
  pages: { button: { selected: { title: { color: "#ffd36a" } } } },
});

/** The lineups for all kinds of fights. The player can change them here without starting a fight. */
export const FightReadyPreviewView = component({
  size: [640, 1136],
  passive: true,
  children: {
    ...lineupParts,
    teamList: list([384, 30, 242, 560], {
      item: "FightReady/FormationTab",
      gap: [0, 9],
      margin: [8, 4, 8, 4],
      stick: "middle",
    }),
    btnSave: footButton("保存阵容", { width: 388 }),
  },
});
