/** The user's own khatma. */
export function mkSeen(_page: number) {}
