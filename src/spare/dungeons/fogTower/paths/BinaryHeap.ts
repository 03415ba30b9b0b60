/**
 * A heap that returns its smallest element first. The elements start at index 1; the children of index n are 2n and 2n
 * + 1.
 */
export class BinaryHeap<Element> {
  a: [mark: -1, ...elements: Element[]] = [-1];

  ins(element: Element): void {
    const { a } = this;
    let place = a.length;
    a.push(element);
    for (let above = place >> 1; above > 0 && element < a[above]; above = place >> 1) {
      a[place] = a[above];
      a[above] = element;
      place = above;
    }
  }

  pop(): Element | undefined {
    const { a } = this;
    if (a.length === 1) return undefined;
    const smallest = a[1] as Element;
    const last = a.pop() as Element;
    if (a.length === 1) return smallest;
    let place = 1;
    for (;;) {
      let below = 2 * place;
      if (below + 1 < a.length && a[below + 1] < a[below]) below++;
      if (below >= a.length || last <= a[below]) break;
      a[place] = a[below];
      place = below;
    }
    a[place] = last;
    return smallest;
  }
}
