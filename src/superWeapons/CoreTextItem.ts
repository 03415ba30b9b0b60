import type { TextField } from "#engine/text/TextField.ts";
import { FairyRender } from "#kit/renders/FairyRender.ts";

/** A line about the core of a super weapon. An empty text leaves it as it is. */
export class CoreTextItem extends FairyRender {
  declare title: TextField;

  set text(value: string | null | undefined) {
    if (value) this.title.text = value;
  }
}
