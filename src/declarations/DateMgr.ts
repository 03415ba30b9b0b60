/** A way to write a duration as counts of units. Units go by index: second, minute, hour, day, month, year. */
export class DateMgr {
  constructor(
    /** The text after the count of each unit. */
    readonly format: readonly string[] = [],
    /** The smallest and the largest unit that are written. */
    readonly from = 0,
    readonly to = 0,
    /** Counts below 10 get a leading 0. */
    readonly isFormatNum = false,
  ) {}
}
