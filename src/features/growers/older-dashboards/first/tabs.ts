/** The panes of the page, as the address names them. */
export const WEATHER = 'plot-weather-tab'
export const HOURS = 'hours-weather-forecast-tab'
/** Has no header of its own: one comes here from the hours. */
export const DAYS = 'days-weather-forecast-tab'
export const SOIL = 'soil-properties-tab'
export const DIARY = 'activities-tab-content'
export const FINANCE = 'finances-tab-content'
