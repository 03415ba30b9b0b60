const day = 86_400;
/** How long the super monthly card pays out. */
const payouts = 30;
/** With fewer payouts left, the card limits the days. */
const fewPayouts = 6;

interface ContractDays {
  /** The most days that can be signed now. */
  most: number;
  /** A tap on "more" says why there are none: the card is the limit, not the week. */
  explains: boolean;
  /** Whether more days need a card at all, rather than a longer one. */
  needsCard: boolean;
}

/** How many days a hero can be bound: without the super monthly card one, with it to the end of the week. */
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
