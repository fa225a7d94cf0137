import { Fragment } from 'react'
import { CardPlaceholder } from '../CardPlaceholder'
import { FeedSeparator } from '../FeedSeparator'

/** Cards to come. */
export const FeedPlaceholder = () =>
  [0, 1, 2].map((place) => (
    <Fragment key={place}>
      <CardPlaceholder />
      <FeedSeparator />
    </Fragment>
  ))
