/** A format for durations, as counts of units. The indexes of the units: second, minute, hour, day, month, year. */
export class DateMgr {
  constructor(
    /** The text after each unit's count. */
    readonly format: readonly string[] = [],
    /** The smallest and the largest unit to write. */
    readonly from = 0,
    readonly to = 0,
    /** Whether counts below 10 get a leading 0. */
    readonly isFormatNum = false,
  ) {}
}
