/**
 * Keys of the label texts for cloning an age, by kind of source.
 */
export const sourceLabels = {
  variety: 'manage_crop_season_clone_and_create_new_age_clone_from_variety_label',
  season: 'manage_crop_season_clone_and_create_new_age_clone_from_season_label',
  age: 'manage_crop_season_clone_and_create_new_age_clone_from_age_label',
}
