import { register } from "#declarations/classes.ts";
import type { NumberText } from "#engine/text/NumberText.ts";
import { Component } from "#kit/Component.ts";

/** A number above a fighter. Its package defines its movement. */
export class BulleText extends Component {
  get num(): NumberText {
    return this.child("num") as NumberText;
  }
}
register("BulleText", BulleText);
