/*
 * Records the order in which a state machine calls its handlers.
 */
import { expect, test } from "vitest";
import { StatusMachine } from "./StatusMachine.ts";

test("A new state ends the old one, and keeps its action unless it has its own", () => {
  const heard: string[] = [];
  const say = (text: string) => () => heard.push(text);
  const machine = new StatusMachine();
  machine.setStatus("a", say("a begins"), say("a ends"), say("a does"));
  // "b" brings no action, so "a does" carries over.
  machine.setStatus("b", say("b begins"));
  // Repeating a state calls no end handler, but begins it again.
  machine.setStatus("b", say("b begins"));
  expect(heard).toEqual(["a begins", "a does", "a ends", "b begins", "a does", "b begins", "a does"]);
});
