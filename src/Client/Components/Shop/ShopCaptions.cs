namespace Kit;

public static partial class Captions
{
    public static class Shop
    {
        public const string Special = "ui/shop/special";
        public const string Bank = "ui/shop/bank";
        public const string Goods = "ui/shop/shop";
        public const string FewOffers = "ui/shop/few_offers";
        public const string NoOffers = "ui/shop/no_offers";
        public const string RenewIn = "ui/shop/renew_in";
        public const string Renew = "ui/shop/renew";
        public const string Rules = "ui/shop/rules";
        public const string AllThere = "ui/shop/all_there";
        public const string SoldOut = "ui/shop/sold_out";
        public const string Popular = "popular";
        public const string BestDeal = "best deal";
        public const string GetNow = "get now";
        public const string Free = "free";
    }

    /// <summary>The sheet in place of a store, and what is told of a purchase.</summary>
    public static class Purchase
    {
        public const string Title = "ui/purchase/title";
        public const string Text = "ui/purchase/text";
        public const string Cancel = "ui/sign_in/cancel";
        public const string Waiting = "ui/purchase/waiting";
        public const string Failed = "ui/purchase/failed";
        public const string Unavailable = "ui/purchase/unavailable";
    }
}
