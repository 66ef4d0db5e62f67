namespace Vyx2.Shops;

/// <summary>The tags that a cell can show on its ribbon. The values are the numeric ids of the tags.</summary>
public enum ShopItemRendererTagType
{
    NewTag = TagNumbers.New,
    RareTag = TagNumbers.Rare,
    DPackTag = TagNumbers.DiamondPack,
    LimitedTag = TagNumbers.Limited,
    EventTag = TagNumbers.Event,
    LoginTag = TagNumbers.Login,
    MagazineTag = TagNumbers.Magazine,
    CardTag = TagNumbers.Card,
}
