namespace Zephra.Shops;

/// <summary>The ids of the basket layout and its elements. All lists of things to buy share this layout.</summary>
public static class BasketLayout
{
    public const string ResourceId = "shop_basket_base_ui";
    public const string ListId = "a26ecd78-5c09-4efa-a4e9-2dd247761ef5";
    public const string CloseButtonId = "13904871-d57c-4427-a179-04c482e182af";
    public const string BuyAllButtonId = "0a944e2e-0c9d-43b3-9835-62a019feca2d";
    public const string CountId = "d1992579-9d2a-4ac9-8dd8-3a649b9f7a41";
    public const string SoftTotalId = "eafa8426-0de4-4607-b3ab-b48b90e045e7";
    public const string HardTotalId = "d7d21db6-9526-4bcf-a151-6366f582a8d7";
    public const string HeadlineId = "8fc80176-6a31-4b0b-a4fb-cafca3a8b7b1";

    /// <summary>The height of a row as a fraction of its width.</summary>
    public const float RowHeight = 0.2f;
}
