/*
 * Holds the tables that say who may upload what. directives covers files sent with a permission,
 * endpoints covers forms posted under /api/, and both use the same Rule, which allows and holds
 * put to the test against a file's type and a user's roles. Several addresses share one rule
 * object, so an edit to it reaches all of them.
 */
import type { Right } from '../../src/backend/records'
import type { UploadDirective } from '../../src/backend/uploads'

/**
 * Types are compared as whole strings, so image/jpg needs its own entry beside the registered
 * image/jpeg.
 */
const IMAGE = ['image/jpeg', 'image/jpg', 'image/png', 'image/webp', 'image/gif']

export interface Rule {
  /**
   * Left out, every type passes.
   */
  types?: string[]
  /** Bytes. */
  most: number
  /**
   * Left out, it is one. The reader of forms multiplies it by the size limit to find how large a
   * body may be.
   */
  files?: number
  /** Says for what the file is, and has to come along. */
  field?: string
  /** Any of these; nothing: everybody who is signed in. */
  rights?: Right[]
}

/**
 * Thousands, not 1024: 5000 * KB is 5,000,000 bytes.
 */
const KB = 1000
const messages: Right[] = ['UPDATE_PUSH_NOTIFICATIONS_IM', 'UPDATE_FEATURE_ALERT_IM']

/** What may go into the public store. */
export const directives: Record<UploadDirective, Rule> = {
  attachedIssuePicsUploadS3: { types: IMAGE, most: 5000 * KB, rights: ['ADD_ISSUE', 'ADD_REPLY_ISSUE'] },
  scoutingPicsUploadS3: { types: IMAGE, most: 5000 * KB, rights: ['ADD_ACTIVITY_SCOUTING', 'ADD_FARM_EXPENSE'] },
  coBrandingLogoPicsUploadS3: {
    types: IMAGE,
    most: 110 * KB,
    rights: ['MANAGE_CO_BRANDING', 'UPDATE_CUSTOMER_SETTING'],
  },
  feedImageUploadS3: { types: IMAGE, most: 10_000 * KB },
  homePagePromptImageUploadS3: { types: IMAGE, most: 110 * KB, rights: ['MANAGE_ARTICLES', ...messages] },
  notificationBannerImageUploadS3: { types: IMAGE, most: 1100 * KB, rights: messages },
  inAppAnnouncementsBannerUploadS3: { types: IMAGE, most: 440 * KB, rights: messages },
  inAppAnnouncementsImageUploadS3: { types: IMAGE, most: 400_000 * KB, rights: messages },
  inAppAnnouncementsVideoUploadS3: { types: ['video/mp4', 'video/quicktime'], most: 400_000 * KB, rights: messages },
}

const knowledge: Rule = { most: 10_000_000, rights: ['ADD_INFORMATION_MANAGEMENT', 'ADD_CROP_V2_INFO_MGMT'] }
/**
 * Either right is enough, so someone who keeps only the spray recommendations can send irrigation
 * files too.
 */
const irrigation: Rule = {
  most: 10_000_000,
  rights: ['UPDATE_IRRIGATION_FRAMEWORK', 'UPDATE_SPRAY_RECOMMENDATION_FRAMEWORK'],
}
const spray: Rule = {
  most: 10_000_000,
  rights: ['UPDATE_SPRAY_RECOMMENDATION_FRAMEWORK', 'ADD_CROP_V2_INFO_MGMT'],
}
const audience: Rule = { most: 10_000_000, rights: messages }
/**
 * A list apart from IMAGE, so that SVG is taken for icons and disease pictures but not for
 * articles or any directive.
 */
const DRAWING = [...IMAGE, 'image/svg+xml']
/**
 * Has no field of its own: the two icon addresses copy it and each add the identifier they ask
 * for.
 */
const icon: Rule = { types: DRAWING, most: 10_000, rights: ['ADD_CROP_V2_INFO_MGMT'] }

/** What each address takes. */
export const endpoints: Record<string, Rule> = {
  '/api/uploadcropplannertos3': knowledge,
  '/api/uploadcropplannerlocalizationtos3': knowledge,
  '/api/upload-smart-irrigation-configuration': irrigation,
  '/api/upload-smart-irrigation-localization': irrigation,
  '/api/cropV2Framework-planner-upload': knowledge,
  '/api/cropV2Framework': knowledge,
  '/api/crop-v2-localization': knowledge,
  '/api/optimumRangeFramework': knowledge,
  '/api/contextual-help-localization': { most: 10_000_000, rights: ['MANAGE_TOOLTIP_LOCALIZATION_IM'] },
  '/api/upload-csv-for-push-notifications': audience,
  '/api/upload-csv-for-in-app-announcements': audience,
  '/api/upload-customer-list-csv': audience,
  '/api/uploadBulkDevice': { most: 10_000_000, rights: ['ADD_DEVICE_MGMT'] },
  '/api/crop-v2/upload-spray-recommendation-config': spray,
  '/api/upload-crop-icon': { ...icon, field: 'cropIdentifier' },
  '/api/upload-stage-icon': { ...icon, field: 'stageIdentifier' },
  '/api/uploadDiseasePestV2Images': { types: DRAWING, most: 99_999, files: 5, rights: knowledge.rights },
  '/api/uploadarticleimagetos3': { types: IMAGE, most: 10_000_000, rights: ['MANAGE_ARTICLES'] },
}

/**
 * An exact match, so a type with parameters, such as "image/png; x=1", is not in the list.
 */
export const allows = ({ types }: Rule, type: string) => !types || types.includes(type)
/**
 * Roles that are undefined hold nothing, yet they still pass a rule without rights.
 */
export const holds = (roles: string[] | undefined, { rights }: Rule) =>
  !rights || rights.some((right) => roles?.includes(right))
