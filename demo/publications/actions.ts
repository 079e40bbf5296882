/*
 * Feeds the newest actions on the caller's own plots, together with the names of the farms, plots
 * and people they mention. All four feeds start from `shown`, which checks the right and applies
 * the limit, so the names cannot go beyond the actions on show.
 */
import type { ActionPublications } from '../../src/features/growers/alerts/backend'
import { countOf } from '../protocol/countOf'
import type { Feeds } from '../protocol/publication'
import { actions as given, newestFirst, ownPlots, world, type Table } from '../world'
import { peopleShown } from './peopleShown'

const { farms, plots } = world

export const actions: Feeds<ActionPublications> = {
  actions(limit) {
    const shown = () => {
      const user = this.need('VIEW_ACTION')
      const own = new Set(ownPlots(user).map(({ _id }) => _id))
      const found = given.find(({ plot }) => own.has(plot))
      // Ordered first and cut afterwards, so the limit drops the oldest actions.
      return newestFirst(found, ({ createdOn }) => createdOn).slice(0, countOf(limit))
    }
    const named = (table: Table<{ _id: string; name: string }>, field: 'farm' | 'plot') => () =>
      [...new Set(shown().map((action) => action[field]))].flatMap((id) => {
        // An id without a row is skipped, and of a found row only id and name go out.
        const row = table.get(id)
        return row ? [{ _id: row._id, name: row.name }] : []
      })
    const people = () =>
      peopleShown(
        this,
        shown().map(({ creator }) => creator),
      )
    const tables = [given]
    return [
      { collection: 'actions', tables, documents: () => shown().map(({ customer: _customer, ...row }) => row) },
      { collection: 'farm', tables, documents: named(farms, 'farm') },
      { collection: 'plot', tables, documents: named(plots, 'plot') },
      { collection: 'users', tables, documents: people },
    ]
  },
}
