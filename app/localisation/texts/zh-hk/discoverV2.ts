export const discoverV2 = {
  // Map
  explore: '探索',
  seeNearby: '查看附近',
  brands: '為你推介的合作夥伴',
  seeMore: '更多',
  happenings: '減碳活動',
  map: '地圖',

  // Activities of a brand. The key is the type of the activity
  recycling: '回收',
  greenDining: '素食',
  waterFilling: '斟水',
  plantMilk: '植物奶',
  greenShopping: '環保購物',

  // Brands and cards
  visit: '瀏覽網頁',
  findStoreLocation: '尋找分店',
  rewards: '獎賞',
  relatedBrands: '合作夥伴',
  multipleBrands: '多個合作夥伴',
  Leafora: 'Leafora',
  happeningEmpty: '噢！暫時沒有相關活動 🤨\n立即探索其他合作夥伴吧！',
  rewardsEmpty: '噢！暫時沒有相關獎賞 🤨\n立即探索其他合作夥伴吧！',
  viewOtherBrands: '探索其他合作夥伴',
};
