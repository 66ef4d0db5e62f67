namespace Vyx2.Rewards;

/// <summary>The gifts that stand in rooms as props of their own.</summary>
public sealed class GiftPickupConfig : ConfigAsset
{
    public List<GiftPickupItem> GiftPickupItems { get; set; } = [];

    /// <summary>The id and the look of a gift.</summary>
    [Authored]
    public sealed class GiftPickupItem
    {
        public string GiftId { get; set; } = "xmas_gift_00";

        /// <summary>The picture of the box in the room; if empty, the prop keeps its own picture.</summary>
        public string WorldGiftBoxSprite { get; set; } = "";

        public PopupData PopupData { get; set; } = new();
    }
}
