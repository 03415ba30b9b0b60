/*
 * Both tests put a field on a stage, give it the focus and send touches at stage coordinates, so
 * the capture listener that the field sets on the stage decides when the focus ends.
 */
import { expect, test } from "vitest";
import { Container } from "../Container.ts";
import { Shape } from "../Shape.ts";
import { Stage } from "../Stage.ts";
import { InputField } from "./InputField.ts";

test("An input field reports its text within its limits, and loses the focus to any other touch", () => {
  const stage = new Stage();
  const field = stage.addChild(new InputField());
  field.setSize(200, 60);
  const heard: string[] = [];
  for (const type of ["focusIn", "change", "focusOut"] as const)
    field.on(type, () => heard.push(`${type} ${field.text}`));
  stage.touches.begin(10, 10);
  stage.touches.end(10, 10);
  expect(field.focused).toBe(true);
  field.numeric = true;
  field.maxLength = 3;
  field.write("1a2");
  field.write("12345");
  // Without the "x" this is "123", the text that the field already has, so no third "change" is
  // heard.
  field.write("123x");
  field.text = "";
  stage.touches.begin(10, 500);
  expect(heard).toEqual(["focusIn ", "change 12", "change 123", "focusOut "]);
});

test("A touch on the companion of an input field does not take the focus away", () => {
  const stage = new Stage();
  const field = stage.addChild(new InputField());
  const button = stage.addChild(new Container());
  const sign = button.addChild(new Shape(50, 50));
  field.companion = button;
  field.focus();
  button.setPosition(0, 100);
  // This touch hits `sign`; the field finds its companion by climbing from there to the parent
  // `button`.
  stage.touches.begin(10, 110);
  stage.touches.end(10, 110);
  expect([sign.rectToStage().y, field.focused]).toEqual([100, true]);
  stage.touches.begin(10, 500);
  expect(field.focused).toBe(false);
});
