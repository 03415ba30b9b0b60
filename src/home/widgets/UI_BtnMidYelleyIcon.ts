/*
 * Fills a button's number and picture, where a missing argument leaves the present content as it
 * is.
 */
import { register } from "#declarations/classes.ts";
import type { TextField } from "#engine/text/TextField.ts";
import { Button } from "#kit/Button.ts";
import type { Loader } from "#kit/Loader.ts";

/** A button with a picture and a number. */
class UI_BtnMidYelleyIcon extends Button {
  declare loaderIcon: Loader;
  declare number: TextField;

  setIconAndNum(number?: number | string | null, icon?: string | null): void {
    // 0 is written as "0"; a plain truth test would skip it.
    if (number !== undefined && number !== null) this.number.text = String(number);
    if (icon) this.loaderIcon.url = icon;
  }
}

register("UI_BtnMidYelleyIcon", UI_BtnMidYelleyIcon);
