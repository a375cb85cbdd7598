import { type NavigationProp, useNavigation } from '@react-navigation/native';

/** The pages that the stacks of the marketplace, of a creator and of the gallery are made of. Not each has all. */
export type NftRoutes = {
  Nft: undefined;
  MyNfts: undefined;
  NftCollection: { collection?: string; issuer?: string };
  NftDetails: { nftId?: string };
  NftIssuer: { collection?: string | null; issuer?: string | null } | undefined;
  SelectCreatorScreen: undefined;
  SelectCollectionScreen: undefined;
  /** `collection`: opened from a collection's page. */
  SelectPropertiesScreen: { collection: boolean };
  SelectAttributesScreen: { collection: string };
  SetMinBidNotifications: { nftId: string };
};

export const useNftNavigation = () => useNavigation<NavigationProp<NftRoutes>>();
