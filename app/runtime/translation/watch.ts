/** Translates an element with all its texts and labels, in place and at once. */
export function enEl(_target: Node) {}
