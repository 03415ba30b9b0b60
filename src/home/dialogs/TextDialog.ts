import type { QuestionFrame } from "#assets/ui/common/dialogs.ts";
import { guarded } from "#engine/errors.ts";
import type { TextField } from "#engine/text/TextField.ts";
import type { ChildOf, ClassOf, Layout, View } from "#kit/layout/layout.ts";
import { fromLayout } from "#kit/renders/fromLayout.ts";
import { type Changes, type Preset, windowArguments } from "#shell/windows/fromLayout.ts";
import { GameWindow } from "#shell/windows/GameWindow.ts";

type Callback = (...args: any[]) => void;

/** How much a dialog can grow for a long text. Longer texts get smaller letters. */
const mostGrowth = 520;

/** The base class of dialogs with a single text. They are as high as the text needs, and close after every answer. */
export class TextDialog<Data = any> extends GameWindow {
  private plainHeight = 0;
  private openings = 0;

  /** The data from whoever has opened the dialog. */
  override get data(): Data {
    return super.data;
  }
  override set data(data: Data) {
    super.data = data;
  }

  override onInit(): void {
    super.onInit();
    this.plainHeight = this.ui?.height ?? 0;
  }

  override setWinData(): void {
    this.openings++;
  }

  /** Without a title, the frame has no ribbon either. */
  protected say(title: string | undefined, field: TextField, words: string | undefined): void {
    const ui = this.ui!;
    const { ribbon, title: heading } = ui.child("frame") as View<typeof QuestionFrame>;
    heading.text = title ?? "";
    ribbon.visible = Boolean(title);
    ui.height = this.plainHeight;
    const room = field.height;
    field.text = words ?? "";
    field.fit = "height";
    const missing = field.height - room;
    field.fit = "shrink";
    // Longer texts are easier to read if their lines begin at the left.
    field.align = missing > 0 ? "left" : "center";
    if (missing > 0) ui.height += Math.min(missing, mostGrowth);
  }

  /** Calls back and closes the dialog, unless the callback has opened the next question in this same dialog. */
  protected answer(callback: Callback | null | undefined, owner?: unknown, ...args: unknown[]): void {
    const { openings } = this;
    if (callback) guarded(`The answer to ${this.className}`, () => callback.apply(owner, args));
    if (openings === this.openings) this.close();
  }
}

/** The base of such a dialog, with the children and pages of its layout. */
export function textDialogOf<L extends Layout, Data, Own extends ChildOf<L> = never>(
  address: string,
  option: Preset = "DIALOG",
  changes?: Changes,
): ClassOf<L, TextDialog<Data>, Own> {
  return fromLayout<L, TextDialog<Data>, Own>(TextDialog, () => windowArguments(address, option, changes));
}
