import { awardBase, type AwardBaseRow } from "#assets/tables/awardBase.ts";

/** The boxes of one type of the table `awardBase`, which open with so many points. */
export class Boxes {
  readonly rows: readonly AwardBaseRow[];

  constructor(type: number) {
    this.rows = awardBase.rows.filter((row) => row.type === type);
  }

  /** What is in those that somebody has reached and not opened. */
  left(points: number, opened: readonly number[]): string {
    const due = this.rows.filter(({ id, params }) => points >= Number(params) && !opened.includes(id));
    return due.map(({ awards }) => awards).join();
  }
}
