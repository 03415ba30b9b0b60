const day = 86_400;
/** For how many days the super monthly card pays out. */
const payouts = 30;
/** Below this number of payouts left, the card limits the days and not the week. */
const fewPayouts = 6;

interface ContractDays {
  /** The highest number of days that can be chosen now. */
  most: number;
  /** Whether a tap on "more" should explain that the card is the limit, not the week. */
  explains: boolean;
  /** Whether the player needs a card for more days. Otherwise the player has one that is too short. */
  needsCard: boolean;
}

/**
 * For how many days a contract can be signed: one day without the super monthly card, with it until the end of the
 * week.
 */
export function contractDays(secondsOfWeek: number, payoutsTaken: number | undefined): ContractDays {
  const week = Math.ceil(secondsOfWeek / day);
  const left = payoutsTaken === undefined ? 0 : payouts - payoutsTaken;
  const byCard = left < fewPayouts ? Math.min(left + 1, week) : week;
  return {
    most: payoutsTaken === undefined ? 1 : byCard,
    explains: left > 0 ? left + 1 < week : week > 1,
    needsCard: left <= 0,
  };
}
