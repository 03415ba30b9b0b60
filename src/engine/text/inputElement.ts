/*
 * Builds a page input with the font, colour and spacing of a text field and returns it unattached
 * and without listeners, leaving placement and reading its value to the caller.
 */
import { fonts } from "./fonts.ts";
import type { InputField } from "./InputField.ts";
import { cssColor } from "./letters.ts";
import { lineHeight } from "./lines.ts";

/** An input element of the page that looks like the text of a field. */
export function inputElementFor(field: InputField): HTMLInputElement | HTMLTextAreaElement {
  const { multiline, password, numeric, fontSize: size } = field;
  const element = document.createElement(multiline ? "textarea" : "input");
  // The type of a textarea is read-only and assigning it would throw, so only a real input gets
  // one.
  if (element instanceof HTMLInputElement) element.type = password ? "password" : "text";
  element.inputMode = numeric ? "numeric" : "text";
  element.enterKeyHint = multiline ? "enter" : field.hasListener("submit") ? "send" : "done";
  element.autocomplete = "off";
  element.spellcheck = false;
  element.placeholder = field.hint;
  element.value = field.text;
  // Lines advance as in breakLines: size 20 with spacing 4 gives 28px.
  Object.assign(element.style, {
    font: fonts.css({ family: field.fontFamily, size, bold: field.bold, italic: field.italic }),
    lineHeight: `${size * lineHeight + field.lineSpacing}px`,
    letterSpacing: `${field.letterSpacing}px`,
    color: cssColor(field.color),
    textAlign: field.align,
    boxSizing: "border-box",
    margin: "0",
    padding: "0",
    background: "none",
    outline: "none",
    resize: "none",
  });
  return element;
}
