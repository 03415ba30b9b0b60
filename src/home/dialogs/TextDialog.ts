import type { QuestionFrame } from "#assets/ui/common/dialogs.ts";
import { guarded } from "#engine/errors.ts";
import type { TextField } from "#engine/text/TextField.ts";
import type { ChildOf, ClassOf, Layout, View } from "#kit/layout/layout.ts";
import { fromLayout } from "#kit/renders/fromLayout.ts";
import { type Changes, type Preset, windowArguments } from "#shell/windows/fromLayout.ts";
import { GameWindow } from "#shell/windows/GameWindow.ts";

type Callback = (...args: any[]) => void;

/** How much a dialog grows for a long text before that is written smaller. */
const mostGrowth = 520;

/** The base of dialogs that say one thing. They are as high as their text needs, and every answer closes them. */
export class TextDialog<Data = any> extends GameWindow {
  private plainHeight = 0;
  private openings = 0;

  /** What the opener has given. */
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

  /** Without a title the frame has no ribbon either. */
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
    // Many lines are read more easily when they begin below one another.
    field.align = missing > 0 ? "left" : "center";
    if (missing > 0) ui.height += Math.min(missing, mostGrowth);
  }

  /** Does what the opener wants, then closes, unless that has put the next question into this very dialog. */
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
