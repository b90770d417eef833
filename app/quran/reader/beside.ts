/** In a wide window a sheet lies over the page that isn't asked about. */
import { pagesShown } from './look'

export const keepInSight = (page: number) =>
  document.body.classList.toggle('leftasked', pagesShown()[1] === page)
