/** In a wide window a sheet lies over the page that isn't asked about; over the left one, when it is about both. */
import { pagesShown } from './look'

export const keepInSight = (page = 0) =>
  document.body.classList.toggle('leftasked', page > 0 && pagesShown()[1] === page)
