import { findClass } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { isAside, type Step } from "./GuideDates.ts";

/** What the tutorial's table says of whole lessons. */

const stepsOf = ({ group }: Step): readonly Step[] =>
  JsonTableMgr.getTypeList(ConfigType.newguide, "group", group)!;

export const isFirst = (step: Step) => stepsOf(step)[0]!.id === step.id;

/** The window whose coming or going an event tells, if it is of the given kind. */
const windowOf = ({ nextCondition }: Step, kind = "openUIComplete|closeUI") =>
  new RegExp(`^(?:${kind})://(\\w+)`).exec(nextCondition ? nextCondition[0]! : "")?.[1];

/** Whether all windows of a step's lesson exist. The others are still to come, and so is the lesson. */
export const isThere = (step: Step) =>
  stepsOf(step).every((one) => [one.ui, windowOf(one)].every((name) => !name || findClass(name)));

/** The window to which a lesson leads. */
const goalOf = (step: Step) =>
  stepsOf(step)
    .map((one) => windowOf(one, "openUIComplete"))
    .findLast(Boolean);

/** The lessons that wait for something, by their first steps, and where they lead to. */
export const goals = (): [first: number, window: string][] =>
  (JsonTableMgr.getList(ConfigType.newguide) ?? [])
    .filter((step) => step.beginCondition && !isAside(step))
    .map((step) => [step.id, goalOf(step) ?? ""]);
