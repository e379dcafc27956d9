/** The API's kinds of product that the app shows; the first is the maker's own. */
export const Product_Type = { QzProduct: 'QZ_PRODUCT', OtherProduct: 'OTHER_PRODUCT' } as const;
