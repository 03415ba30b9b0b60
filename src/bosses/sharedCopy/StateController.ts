/** A state, with what happens when it begins and ends. */
export interface CopyState<Name = string | number> {
  name: Name;
  onEnter?(): void;
  onExit?(): void;
  /** Given with the change to it. */
  data?: unknown;
}

/** Goes from one named state to another. */
export class StateController<Name extends string | number = string | number> {
  private states = new Map<Name, CopyState<Name>>();
  currentState: CopyState<Name> | undefined;

  get currentStateName(): Name | undefined {
    return this.currentState?.name;
  }

  register(state: CopyState<Name> | Name, onEnter?: () => void, onExit?: () => void): void {
    const record = typeof state === "object" ? state : { name: state, onEnter, onExit };
    this.states.set(record.name, record);
  }

  list(states: readonly CopyState<Name>[]): void {
    for (const state of states) this.register(state);
  }

  /** Takes these states in place of all others. */
  map(states: ReadonlyMap<Name, CopyState<Name>>): void {
    this.states = new Map(states);
  }

  /** A name that nobody has registered leaves it without a state. */
  changeStatus(name: Name, data?: unknown): void {
    if (this.currentState?.name === name) return;
    const left = this.currentState;
    this.currentState = undefined;
    left?.onExit?.();
    const state = this.states.get(name);
    if (!state) return;
    this.currentState = state;
    state.data = data;
    state.onEnter?.();
  }
}
