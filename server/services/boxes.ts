import { awardBase, type AwardBaseRow } from "#assets/tables/awardBase.ts";

/** The boxes of one type of the table `awardBase`, which open with so many points. */
export class Boxes {
  readonly rows: readonly AwardBaseRow[];

  constructor(type: number) {
    this.rows = awardBase.rows.filter((row) => row.type === type);
  }

  /** Those that somebody has reached and not opened. */
  due(points: number, opened: readonly number[]): AwardBaseRow[] {
    return this.rows.filter(({ id, params }) => points >= Number(params) && !opened.includes(id));
  }

  /** What is in them. */
  left(points: number, opened: readonly number[]): string {
    return this.due(points, opened)
      .map(({ awards }) => awards)
      .join();
  }
}
