namespace Vyx2.Rewards;

/// <summary>Gifts that are props of their own.</summary>
public sealed class GiftPickupConfig : ConfigAsset
{
    public List<GiftPickupItem> GiftPickupItems { get; set; } = [];

    /// <summary>A gift as its prop and its popup know it.</summary>
    [Authored]
    public sealed class GiftPickupItem
    {
        public string GiftId { get; set; } = "xmas_gift_00";

        /// <summary>The picture of the box in the room; without one it stays as it is drawn there.</summary>
        public string WorldGiftBoxSprite { get; set; } = "";

        public PopupData PopupData { get; set; } = new();
    }
}
