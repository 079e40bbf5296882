/*
 * Builds what a page needs to show and replace one of the two spreadsheets of texts: its headings,
 * its upload behaviour and the words of its dialog. A table holds the text keys and remote method
 * names of each sheet, and textsFile picks one entry and wires its names into the shared upload
 * steps.
 */
import { call } from '@/backend'
import { now } from '@/format'
import type { SheetInForce, SpreadsheetKind } from '@/ui/uploads/spreadsheets'
import type { TextsFileRecord } from './backend'

type TextsFile = SheetInForce & TextsFileRecord

/** The one spreadsheet with the texts of all crop planners, and the one with those of the spray advice. */
const files = {
  planner: {
    heading: 'page_crop_variety_crop_planner_localization_listing_card_heading',
    about: 'information_management_crop_planner_localization_sub_title',
    add: 'information_management_crop_planner_localization_add_localization',
    replace: 'information_management_crop_planner_localization_update_localization',
    reading: 'page_crop_variety_crop_planner_localization_listing_card_parser_in_progress',
    words: {
      title: 'page_crop_variety_crop_planner_upload_localization_modal_heading',
      about: 'page_crop_variety_crop_planner_localization_upload_modal_sub_title',
      browse: 'page_crop_variety_crop_planner_upload_modal_browse_file',
      waiting: 'page_crop_variety_crop_planner_localization_upload_modal_in_progress',
      confirm: 'page_crop_variety_crop_planner_upload_modal_process_button',
    },
    check: 'checkLocalizationParserInProgress',
    list: 'cropPlannerLocalizationListing',
    queue: 'queueCropPlannerLocalizationForParsing',
    mark: 'setCropPlannerLocalizationParserInProgress',
  },
  spray: {
    heading: 'page_crop_variety_spray_recom_localization_listing_card_heading',
    about: 'information_management_spray_recom_localization_sub_title',
    add: 'information_management_spray_recom_localization_add_localization',
    replace: 'information_management_spray_recom_localization_update_localization',
    reading: 'page_crop_variety_spray_recom_localization_listing_card_parser_in_progress',
    words: {
      title: 'page_spray_recom_upload_localization_modal_heading',
      about: 'page_spray_recom_localization_upload_modal_sub_title',
      browse: 'page_crop_variety_spray_recommendation_upload_modal_browse_file',
      waiting: 'page_spray_recom_localization_upload_modal_in_progress',
      confirm: 'page_crop_variety_spray_recommendation_upload_modal_process_button',
    },
    check: 'checkSprayRecomLocalizationParserInProgress',
    list: 'sprayRecomLocalizationListing',
    queue: 'queueSprayRecomLocalizationForParsing',
    mark: 'setSprayRecomLocalizationParserInProgress',
  },
} as const

/**
 * The table is declared as const, so the method names taken from it keep their literal types
 * instead of widening to string, and a new entry in it is accepted here at once.
 */
export function textsFile(of: keyof typeof files) {
  const { heading, about, add, replace, reading, words, check, list, queue, mark } = files[of]
  // Endpoint and right are the same for both sheets. What tells the server which one was uploaded
  // is the name of the queue and mark methods.
  const kind: SpreadsheetKind<undefined, TextsFile> = {
    endpoint: '/api/uploadcropplannerlocalizationtos3',
    right: 'ADD_INFORMATION_MANAGEMENT',
    check: async () => {
      const running = await call(check)
      // A running parser without details gives true, so that it is not mistaken for none; false
      // and undefined pass through unchanged.
      return running && (running.localeInfo ?? true)
    },
    inForce: () => call(list),
    // These calls expect the upload's details under localeInfo, so uploadInfo is renamed on the
    // way.
    queue: ({ awsResponse, uploadInfo }) => call(queue, { awsResponse, localeInfo: uploadInfo }),
    // The time stands after the spread, so the moment of marking replaces an uploadedOn that the
    // upload brought along.
    mark: ({ uploadInfo }) => call(mark, { ...uploadInfo, uploadedOn: now() }),
  }
  // The words for a file that is too large, for success and for cancelling are shared, so the
  // spray dialog shows those of the planner too.
  const looks = {
    add,
    replace,
    reading,
    words: {
      ...words,
      tooLarge: 'page_crop_variety_crop_planner_upload_modal_file_size_error',
      stored: 'page_crop_variety_crop_planner_localization_upload_modal_success',
      cancel: 'btn_cancel',
    },
    ignoresEscape: true,
  }
  return { heading, about, kind, looks }
}
