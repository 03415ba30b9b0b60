import { findClass } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { isAside, type Step } from "./GuideDates.ts";

/** Functions about whole lessons in the tutorial's table. */

const stepsOf = ({ group }: Step): readonly Step[] =>
  JsonTableMgr.getTypeList(ConfigType.newguide, "group", group)!;

export const isFirst = (step: Step) => stepsOf(step)[0]!.id === step.id;

/** The window in the event that ends the step, if the event is of the given kind. */
const windowOf = ({ nextCondition }: Step, kind = "openUIComplete|closeUI") =>
  new RegExp(`^(?:${kind})://(\\w+)`).exec(nextCondition ? nextCondition[0]! : "")?.[1];

/** Whether all windows of a step's lesson exist. If one does not exist yet, the lesson is skipped. */
export const isThere = (step: Step) =>
  stepsOf(step).every((one) => [one.ui, windowOf(one)].every((name) => !name || findClass(name)));

/** The window to which a lesson leads. */
const goalOf = (step: Step) =>
  stepsOf(step)
    .map((one) => windowOf(one, "openUIComplete"))
    .findLast(Boolean);

/** The first steps of all lessons with a start condition, and the windows to which they lead. */
export const goals = (): [first: number, window: string][] =>
  (JsonTableMgr.getList(ConfigType.newguide) ?? [])
    .filter((step) => step.beginCondition && !isAside(step))
    .map((step) => [step.id, goalOf(step) ?? ""]);
