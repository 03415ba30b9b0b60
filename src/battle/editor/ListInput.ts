/*
 * A row that opens a list of choices over the form and shows the titles of the chosen ones. The
 * selection lives in the choice objects themselves: setting data marks them, a tap changes the
 * marks, and reading data collects the marked values.
 */
import type { Component } from "#kit/Component.ts";
import { lang } from "#shell/start/lang.ts";
import { EditInput, plate, rowSize, write } from "./EditInput.ts";

export interface Choice {
  title: string;
  data?: unknown;
  selected?: boolean;
}

const panelHeight = 700;
const red = 0x880000;

/** A field for one or several of a list of values. */
export class ListInput extends EditInput {
  private choices: Choice[] = [];
  private panel: Component | null = null;

  constructor(
    title: string,
    private readonly multiple = false,
  ) {
    super(title);
  }

  override get items(): Choice[] {
    return this.choices;
  }
  override set items(choices: Choice[]) {
    this.choices = choices;
    this.showChosen();
  }

  private get chosen(): Choice[] {
    return this.choices.filter(({ selected }) => selected);
  }

  private showChosen(): void {
    this.content.text = this.chosen.map(({ title }) => title).join(",");
  }

  override get data(): any {
    const values = this.chosen.map(({ data }) => data);
    // With nothing chosen this is an empty array for several values, and undefined for one.
    return this.multiple ? values : values[0];
  }
  /** A number and its text count as equal. */
  override set data(value: any) {
    // Takes one value or an array: both 3 and [3] become ["3"].
    const values = [value].flat().map(String);
    for (const choice of this.choices) choice.selected = values.includes(String(choice.data));
    this.showChosen();
  }

  protected override onTap(): void {
    // A second tap on the row closes the list.
    if (this.panel) return this.closePanel();
    const panel = (this.panel = plate(rowSize[0], panelHeight));
    // The list for several values stays open while choosing, so it needs a row to close it. That
    // row isn't in this.choices, which is how choose tells it apart.
    const choices = this.multiple ? [...this.choices, { title: "close" }] : this.choices;
    choices.forEach((choice: Choice, index) => {
      const row = panel.addChild(plate(...rowSize, red));
      row.y = rowSize[1] * index;
      const words = write(row, 10, "");
      const show = () => (words.text = (choice.selected ? lang(20_043) : "") + choice.title);
      show();
      row.on("touchTap", (event) => {
        // Keeps the tap from reaching the form, which would close.
        event.stop();
        this.choose(choice);
        show();
      });
    });
    // Added last to the row's parent, so that it lies above the other rows.
    this.ui.parent?.addChild(panel);
  }

  private choose(choice: Choice): void {
    if (this.multiple && this.choices.includes(choice)) {
      choice.selected = !choice.selected;
      return;
    }
    // Compares the objects and not their values, so exactly one stays selected.
    if (!this.multiple) for (const other of this.choices) other.selected = other === choice;
    this.closePanel();
    this.onSelected();
  }

  private closePanel(): void {
    this.panel?.dispose();
    this.panel = null;
  }

  private onSelected(): void {
    this.showChosen();
    this.emit("changed");
  }
}
