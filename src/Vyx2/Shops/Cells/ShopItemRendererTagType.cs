namespace Vyx2.Shops;

/// <summary>The numbers are the ids of the tags.</summary>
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
