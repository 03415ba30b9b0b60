/** A state with the functions that run when it starts and ends. */
export interface CopyState<Name = string | number> {
  name: Name;
  onEnter?(): void;
  onExit?(): void;
  /** The data that was passed with the last change. */
  data?: unknown;
}

/** Switches between named states. */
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

  /** Replaces all states. */
  map(states: ReadonlyMap<Name, CopyState<Name>>): void {
    this.states = new Map(states);
  }

  /** Changes the state. An unknown name leaves it without one. */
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
