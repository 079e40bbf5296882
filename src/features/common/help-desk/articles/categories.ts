const labels = {
  VIDEOTUTORIAL: 'help_section_view_article_category_video_tutorial',
  IRRIGATION: 'help_section_view_article_category_irrigation',
  DISEASE: 'help_section_view_article_category_disease',
  PEST: 'help_section_view_article_category_pest',
  WEATHER: 'help_section_view_article_category_weather',
  HARDWARE: 'help_section_view_article_category_kirvo_hardware',
  CROP: 'help_section_view_article_category_crop',
  OTHER: 'help_section_view_article_category_other',
}

/** What guides are about, in the order of their cards. */
export const categories = Object.entries(labels).map(([code, label]) => ({ code, label }))

/** The name of a category in a sentence. Films have none: they are about everything. */
export const subjectOf = (code: unknown): string | undefined =>
  code === 'VIDEOTUTORIAL' ? undefined : categories.find((category) => category.code === code)?.label
