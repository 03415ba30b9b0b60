/** What the value of a row of the assistant is. */
export enum AssistantItemType {
  /** The sum of the rows under it. */
  Child,
  /** A field of the player's record. */
  MyData,
  /** What a function finds out. */
  Fun,
  /** An amount of a currency. */
  ResourceType,
}
