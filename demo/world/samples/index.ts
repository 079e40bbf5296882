// Everybody one can be: each file holds a customer with their people, farms and plots. A new one adds its line here.
import './deshpande'
import './dsouza'
import './engagement'
import './firstLists'
import './godavari'
import './greenLeaf'
import './jadhav'
import './krishna'
import './kulkarni'
import './languages'
import './newcomers'
import './oddNames'
import './olderDashboards'
import './patil'
import './salunke'
import './shinde'
import './staff'
import './survey'
import './stores'
import './diaries'
// Customers have addresses, plans and somebody who looks after them; one has many users.
import './accounts'
// Their plots have a past.
import './pastSeasons'
// Some have lost their devices.
import './devicesGone'
// Some have more to tell of theirs.
import './devices'
// Some are irrigated by a controller.
import './valves'
// Some have done a lot, and the log tells of it.
import './changeLog'
