import type { TextField } from "#engine/text/TextField.ts";
import { FairyRender } from "#kit/renders/FairyRender.ts";

/** A line of text about the core of a super weapon. Setting an empty text changes nothing. */
export class CoreTextItem extends FairyRender {
  declare title: TextField;

  set text(value: string | null | undefined) {
    if (value) this.title.text = value;
  }
}
