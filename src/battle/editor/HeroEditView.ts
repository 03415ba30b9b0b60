/*
 * The form in which a developer changes how a skill looks. The table of rows decides which fields
 * can be edited and with which kind of input. The constructor builds the inputs and then fills
 * them from the setting. A tap on the panel writes all values back into that same object, disposes
 * the form and tells the owner.
 */
import { BattleEffectStartType } from "#declarations/battle.ts";
import { FairyRender } from "#kit/renders/FairyRender.ts";
import { lang } from "#shell/start/lang.ts";
import { DBInput } from "./DBInput.ts";
import { plate, rowSize } from "./EditInput.ts";
import type { HeroEditData } from "./HeroEditData.ts";
import { type Choice, ListInput } from "./ListInput.ts";

const [width, height] = [600, 1200];
const none = 15_022;

/** The choices 0, 1, 2 …, each with its text. */
const texts = (...ids: number[]): Choice[] => ids.map((id, data) => ({ title: lang(id), data }));
/**
 * For example, from(20_013, 6) gives the text ids 20013 to 20018.
 */
const from = (first: number, count: number) => Array.from({ length: count }, (_, index) => first + index);
/**
 * The title counts from first, but the value counts from 0. In numbers(1, 6) the title "4" stands
 * for place 3.
 */
const numbers = (first: number, count: number): Choice[] =>
  from(first, count).map((title, data) => ({ title: String(title), data }));
/**
 * The value of a choice is its index, so the texts from 20_028 on must follow the order of
 * BattleEffectStartType.
 */
const points = () => texts(...from(20_028, BattleEffectStartType.TARGET_ROW_DIFSTART + 1));

type Field = keyof HeroEditData;
/** Each row has the value that it changes, its name, and its choices. Skeletons come from files. */
const rows: [field: Field, title: string, choices?: () => Choice[]][] = [
  ["actorDB", "actorDB"],
  ["times", "subsection", () => numbers(0, 7)],
  ["action", "action", () => ["0", "1"].map((title) => ({ title, data: title }))],
  ["effectType", "effectType", () => texts(none, ...from(20_013, 6))],
  ["targets", "target", () => numbers(1, 6)],
  ["moveType", "moveType", () => texts(...from(20_019, 7))],
  ["effectMultiple", "effectMultiple", () => texts(20_026, 20_027)],
  ["effectStart", "effectStart", points],
  ["effectEnd", "effectEnd", points],
  ["effectSpeed", "effectSpeed", () => texts(...from(20_044, 3))],
  ["effectRes", "effectRes"],
  ["hitAni", "hitDB"],
  ["hitAniType", "hitAniType", () => texts(...from(20_047, 3))],
  ["black", "black", () => texts(20_053, 20_054)],
  ["shake", "shake", () => texts(none, ...from(20_050, 3))],
  ["preEffect", "preEffect"],
  ["preMovie", "preMovie"],
];

/** Changes how a skill looks. A tap outside the rows closes the window and plays the skill again. */
export class HeroEditView extends FairyRender {
  /**
   * Filled from rows, and used both to show the values and to write them back.
   */
  private readonly inputs = new Map<Field, DBInput | ListInput>();

  constructor(
    private readonly setting: HeroEditData,
    private readonly onChange: () => void,
  ) {
    super();
    this.createHeroEditViewSkin();
    this.setData(setting);
  }

  private createHeroEditViewSkin(): void {
    const panel = plate(width, height);
    rows.forEach(([field, title, choices], index) => {
      const input = choices ? new ListInput(title, field === "targets") : new DBInput(title);
      // The choices must be there before setData, which marks the chosen ones among them.
      if (choices) input.items = choices();
      // The 17 rows take 850 of the panel's 1200, which leaves free ground below them to tap.
      input.ui.y = rowSize[1] * index;
      panel.addChild(input.ui);
      this.inputs.set(field, input);
    });
    panel.on("touchTap", this.onTap, this);
    this.skinName = panel;
  }

  setData(setting: HeroEditData): void {
    for (const [field, input] of this.inputs) input.data = setting[field];
  }

  remove(): void {
    this.ui.dispose();
  }

  private onTap(): void {
    // The inputs are read first, since onChange starts a new scene that already needs the new
    // values.
    this.on_data_change();
    this.remove();
    this.onChange();
  }

  private on_data_change(): void {
    // Fields without a row, such as skillID and power, keep their values.
    for (const [field, input] of this.inputs) Object.assign(this.setting, { [field]: input.data });
  }
}
