import type { Amount } from "#shell/start/UserData.ts";

type Part<Whole> = Whole extends Amount
  ? Whole | number
  : Whole extends readonly (infer Element)[]
    ? readonly Part<Element>[]
    : Whole extends object
      ? { readonly [Name in keyof Whole]?: Part<Whole[Name]> }
      : Whole;

/** For tests: a record with only the members that matter, as in `MyData.myUnionInfo = partly({ level: 3 })`. */
export const partly = <Whole>(members: Part<[Whole][Whole extends unknown ? 0 : never]>): Whole =>
  members as Whole;
