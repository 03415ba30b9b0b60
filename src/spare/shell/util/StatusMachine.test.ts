import { expect, test } from "vitest";
import { StatusMachine } from "./StatusMachine.ts";

test("a state ends when another begins, and goes on with what was done before", () => {
  const heard: string[] = [];
  const say = (text: string) => () => heard.push(text);
  const machine = new StatusMachine();
  machine.setStatus("a", say("a begins"), say("a ends"), say("a does"));
  machine.setStatus("b", say("b begins"));
  machine.setStatus("b", say("b begins"));
  expect(heard).toEqual(["a begins", "a does", "a ends", "b begins", "a does", "b begins", "a does"]);
});
