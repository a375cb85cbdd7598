/**
 * Maps the category of a signal to the keys of its theme colour and of its translated name.
 */
export const SignalCategory = {
  EMERGENCY: 'EMERGENCY',
  MARKETING: 'MARKETING',
  TECHNICAL: 'TECHNICAL',
  COMMUNITY: 'COMMUNITY',
} as const;
/**
 * The union of the four strings; sharing the constant's name lets one import serve as value and
 * type.
 */
export type SignalCategory = (typeof SignalCategory)[keyof typeof SignalCategory];

/** A category that a later server invents counts as one for the community. */
export function getSignalCategoryDetails(categoryId?: string | null) {
  switch (categoryId) {
    case SignalCategory.EMERGENCY:
      return { categoryColorKey: 'color7', categoryTranslationKey: 'signal_category_emergency' } as const;
    case SignalCategory.MARKETING:
      return { categoryColorKey: 'color1', categoryTranslationKey: 'signal_category_marketing' } as const;
    case SignalCategory.TECHNICAL:
      return { categoryColorKey: 'color3', categoryTranslationKey: 'signal_category_technical' } as const;
    default:
      // `COMMUNITY` has no case of its own: it lands here together with null, undefined and
      // unknown ids.
      return { categoryColorKey: 'color5', categoryTranslationKey: 'signal_category_community' } as const;
  }
}
