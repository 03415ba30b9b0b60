import { guarded } from "#engine/errors.ts";

type Listener<Value> = (value: Value) => void;

/** A value that notifies its listeners of every change. */
export class DataItem<Value = any> {
  private listeners: { listener: Listener<Value>; owner: unknown }[] = [];
  /** The value that this one follows. */
  private parent: DataItem | null = null;
  private dataStream: ((value: any) => Value) | undefined;

  constructor(private _data?: Value) {}

  get value(): Value {
    return this._data as Value;
  }
  set value(value: Value) {
    this._data = value;
    for (const { listener, owner } of this.listeners) {
      guarded("A listener of a value", () => listener.call(owner, value));
    }
  }

  /** All listeners hear the same event; `_type` is ignored. */
  addEventListener(_type: string, listener: Listener<Value>, owner?: unknown): void {
    this.listeners = [...this.listeners, { listener, owner }];
  }

  removeEventListener(_type: string, listener: Listener<Value>, _owner?: unknown): void {
    const index = this.listeners.findIndex((other) => other.listener === listener);
    if (index >= 0) this.listeners = this.listeners.toSpliced(index, 1);
  }

  /** Returns a value that follows this one, beginning with the next change. `transform` can convert it. */
  next<Next = Value>(transform?: (value: Value) => Next): DataItem<Next> {
    const item = new DataItem<Next>();
    item.parent = this;
    item.dataStream = transform;
    this.addEventListener("change", item.onDataChange, item);
    return item;
  }

  private onDataChange(value: any): void {
    this.value = this.dataStream ? this.dataStream(value) : value;
  }

  /** Notifies the listeners again without a change. */
  refresh(): void {
    const { value } = this;
    this.value = value;
  }

  dispose(): void {
    this._data = undefined;
    this.listeners = [];
    if (!this.parent) return;
    this.parent.listeners = this.parent.listeners.filter(({ owner }) => owner !== this);
    this.parent = null;
  }

  valueOf(): Value {
    return this.value;
  }
}
