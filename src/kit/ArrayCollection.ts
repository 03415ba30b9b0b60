/*
 * Wraps an array and sends a "change" event after each edit made through its methods. The array is
 * changed before the event goes out, so listeners already find the new state. Edits made directly
 * to the array, or by assigning `source`, send nothing; `refresh` can announce them afterwards.
 */
import { Emitter } from "#engine/Emitter.ts";

enum CollectionEventKind {
  ADD,
  REMOVE,
  REPLACE,
  UPDATE,
  REFRESH,
  SORT,
}

/** The data of a collection's event "change"; -1 stands for no index. */
interface CollectionEvent {
  kind: CollectionEventKind;
  location: number;
  oldLocation: number;
}

/**
 * A list that reports its changes, so that whatever shows it can follow. It works directly on the array that it was
 * given.
 */
export class ArrayCollection<Item = any> extends Emitter {
  static readonly COLLECTION_CHANGE = "change";
  private items: Item[];

  constructor(source?: Item[] | null) {
    super();
    this.items = source ?? [];
  }

  static create<Item>(source?: Item[]): ArrayCollection<Item> {
    return new ArrayCollection(source);
  }

  get source(): Item[] {
    return this.items;
  }
  /** Replaces the list without telling anybody. */
  set source(source: Item[] | null | undefined) {
    this.items = source ?? [];
  }

  get length(): number {
    return this.items.length;
  }

  addItem(item: Item): void {
    this.items.push(item);
    this.dispatchCoEvent(CollectionEventKind.ADD, this.items.length - 1);
  }

  addItemAt(item: Item, index: number): void {
    // The end is a valid place here: with 3 items, index 3 appends and index 4 throws before
    // anything has changed.
    this.check(index, this.items.length);
    this.items.splice(index, 0, item);
    this.dispatchCoEvent(CollectionEventKind.ADD, index);
  }

  getItemAt(index: number): Item | undefined {
    return this.items[index];
  }

  getItemIndex(item: Item): number {
    return this.items.indexOf(item);
  }

  itemUpdated(item: Item): void {
    const index = this.getItemIndex(item);
    // Of several equal items only the first is reported, and an item that is not in the list sends
    // nothing.
    if (index >= 0) this.dispatchCoEvent(CollectionEventKind.UPDATE, index, index);
  }

  refresh(): void {
    this.dispatchCoEvent(CollectionEventKind.REFRESH, 0);
  }

  removeAll(): void {
    // A new array is taken instead of emptying the old one, so the array that was given keeps its
    // items and no longer belongs to this list.
    this.items = [];
    this.dispatchCoEvent(CollectionEventKind.REMOVE, 0);
  }

  removeItemAt(index: number): Item {
    // In an empty list the last index is -1, so even index 0 throws.
    this.check(index, this.items.length - 1);
    const [item] = this.items.splice(index, 1);
    this.dispatchCoEvent(CollectionEventKind.REMOVE, index);
    return item;
  }

  replaceAll(source?: Item[] | null): void {
    this.items = source ?? [];
    this.dispatchCoEvent(CollectionEventKind.REFRESH, 0);
  }

  replaceItemAt(item: Item, index: number): Item {
    this.check(index, this.items.length - 1);
    const [old] = this.items.splice(index, 1, item);
    this.dispatchCoEvent(CollectionEventKind.REPLACE, index, index);
    return old;
  }

  sort(compare: (a: Item, b: Item) => number): void {
    // Sorts in place, so the array that was given is reordered too, unlike in `unShiftSource`.
    this.items.sort(compare);
    this.dispatchCoEvent(CollectionEventKind.SORT, 0);
  }

  /** Reverses the order in a copy: the array that was given stays as it is. */
  unShiftSource(): void {
    this.items = this.items.toReversed();
    this.dispatchCoEvent(CollectionEventKind.REFRESH, 0);
  }

  dispatchCoEvent(kind: CollectionEventKind, location = -1, oldLocation = -1): void {
    this.emit(ArrayCollection.COLLECTION_CHANGE, { kind, location, oldLocation } satisfies CollectionEvent);
  }

  private check(index: number, last: number): void {
    if (index < 0 || index > last) throw new RangeError(`1007: index ${index} is not between 0 and ${last}`);
  }
}
