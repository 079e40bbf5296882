import type { FarmDiaryMethods } from '../../../src/features/farm-diary/backend'
import { ownActivities, storedActivity } from '../../world'
import type { Handlers } from '../handlers'

export const farmDiary: Handlers<FarmDiaryMethods> = {
  getActivityById(id) {
    const row = ownActivities(this.signedIn()).find(({ _id }) => _id === id)
    return storedActivity(row ?? this.fail(404, 'activity_not_accessible_error'))
  },
}
