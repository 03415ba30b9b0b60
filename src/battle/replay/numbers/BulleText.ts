import { register } from "#declarations/classes.ts";
import type { NumberText } from "#engine/text/NumberText.ts";
import { Component } from "#kit/Component.ts";

/** One number that floats over a fighter; its package knows how it moves. */
export class BulleText extends Component {
  get num(): NumberText {
    return this.child("num") as NumberText;
  }
}
register("BulleText", BulleText);
