/*
 * Plays the opening animation of a fight once and calls back when it is over. The kind of battle
 * picks the skeleton. For a fight between players, the data of both teams is drawn into display
 * objects and hung into slots of the skeleton as soon as it starts. The intro removes itself
 * before the callback, and its load has a time limit, so that the caller can wait for the callback
 * to begin the fight.
 */
import { FightBattleType } from "#declarations/battle.ts";
import type { BattleReport, ReportTeam } from "#declarations/BattleReport.ts";
import type { Container } from "#engine/Container.ts";
import type { DisplayObject } from "#engine/DisplayObject.ts";
import { TextField } from "#engine/text/TextField.ts";
import { FacePanel } from "#home/widgets/FacePanel.ts";
import type { Label } from "#kit/Label.ts";
import { packages } from "#kit/packages.ts";
import { DragonBonesLoader } from "#shell/skeleton/DragonBonesLoader.ts";
import { Common } from "#shell/util/Common.ts";

const longestLoad = 1000;
/** The distance between the middle of the screen and a head. */
const nameRoom = 176;

/**
 * Kinds without an entry, and a missing kind, use the animation for PVE.
 */
const skeletons: Record<number, string> = {
  [FightBattleType.PVE]: "ui_zhandoukaishi",
  [FightBattleType.PVP]: "ui_vs",
  [FightBattleType.PVB]: "qiangdilaixi",
};

/** The skeleton of the opening animation. */
export const introOf = (kind: number | undefined) =>
  skeletons[kind ?? FightBattleType.PVE] ?? skeletons[FightBattleType.PVE]!;

/** Opens a fight with a short animation in the middle of the screen. It also ends if it cannot be shown. */
export function playIntro(
  screen: Container,
  kind: number | undefined,
  report: BattleReport,
  done: () => void,
): void {
  const intro = new DragonBonesLoader();
  intro.timeout = longestLoad;
  intro.touchable = false;
  intro.setPosition(screen.width / 2, screen.height / 2);
  // The slots can be filled only once the skeleton is there, so this waits for its start.
  if (kind === FightBattleType.PVP) intro.once("start", () => introduce(intro, report));
  intro.once("complete", () => {
    intro.dispose();
    done();
  });
  intro.play("", null, 1);
  intro.load(introOf(kind));
  screen.addChild(intro);
}

/** The names, powers and heads of both players are put into slots that the animation moves. */
function introduce(intro: DragonBonesLoader, { team1, team2 }: BattleReport): void {
  const put = (slot: string, content: DisplayObject) => {
    // A skeleton without the slot just leaves the content out.
    const place = intro.display?.slot(slot);
    if (place) place.content = content;
  };
  // The slots of the second team end in 1, as in mingcheng and mingcheng1.
  for (const [team, ending] of [
    [team1, ""],
    [team2, "1"],
  ] as const) {
    if (!team) continue;
    put(`zhanlizhi${ending}`, powerOf(team));
    put(`mingcheng${ending}`, nameOf(team));
    put(`touxiang${ending}`, headOf(team));
  }
}

function powerOf({ battlePower }: ReportTeam): DisplayObject {
  const label = packages.create("Home/BattlePowerText") as Label;
  label.title = Common.parseBattle(battlePower);
  label.titleFontSize = 24;
  label.setPivot(0.5, 0.5, true);
  return label;
}

function nameOf({ nickname }: ReportTeam): DisplayObject {
  const name = new TextField();
  Object.assign(name, { fontSize: 26, bold: true, outlineColor: "#0b1220", outlineWidth: 3, fit: "none" });
  name.text = nickname;
  // Measured after the text is set: a name 220 wide shrinks to 0.8, and a short one is not
  // enlarged.
  name.setScale(Math.min(1, nameRoom / name.width));
  name.setPivot(0.5, 0.5, true);
  return name;
}

function headOf({ head }: ReportTeam): DisplayObject {
  const panel = new FacePanel();
  panel.skinName = packages.create("common/FacePanel");
  panel.setHead(head);
  panel.ui.setPivot(0.5, 0.5, true);
  return panel.ui;
}
