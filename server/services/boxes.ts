import { awardBase, type AwardBaseRow } from "#assets/tables/awardBase.ts";

/** The boxes of one type in the table `awardBase`. Each opens at a number of points. */
export class Boxes {
  readonly rows: readonly AwardBaseRow[];

  constructor(type: number) {
    this.rows = awardBase.rows.filter((row) => row.type === type);
  }

  /** The boxes that are reached but not opened. */
  due(points: number, opened: readonly number[]): AwardBaseRow[] {
    return this.rows.filter(({ id, params }) => points >= Number(params) && !opened.includes(id));
  }

  /** The contents of those boxes. */
  left(points: number, opened: readonly number[]): string {
    return this.due(points, opened)
      .map(({ awards }) => awards)
      .join();
  }
}
