export const discoverV2 = {
  // Map
  explore: 'Explore',
  seeNearby: 'See nearby',
  brands: 'Partners for you',
  seeMore: 'More',
  happenings: 'Happenings',
  map: 'Map',

  // Activities of a brand. The key is the type of the activity
  recycling: 'Recycling',
  greenDining: 'Green Dining',
  waterFilling: 'Water Filling',
  plantMilk: 'Plant Milk',
  greenShopping: 'Green Shopping',

  // Brands and cards
  visit: 'Visit',
  findStoreLocation: 'Find Locations',
  rewards: 'Rewards',
  relatedBrands: 'Partner(s)',
  multipleBrands: 'Multiple partners',
  Leafora: 'Leafora',
  happeningEmpty: "Oops! There's nothing here yet 🤨\nExplore other brands to see what's happening!",
  rewardsEmpty: "Oops! There's nothing here yet 🤨\nCheck out offers from other brands now!",
  viewOtherBrands: 'Explore other partners',
};
