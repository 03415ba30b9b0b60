/** Where the value of an entry of the assistant comes from. */
export enum AssistantItemType {
  /** The sum of the entries below it. */
  Child,
  /** A field of the player's record. */
  MyData,
  /** The result of a function. */
  Fun,
  /** An amount of a currency. */
  ResourceType,
}
