namespace Vyx2.Shops;

/// <summary>The numbers are the ids of the tags.</summary>
public enum ShopItemRendererTagType
{
    NewTag = 576,
    RareTag = 577,
    DPackTag = 578,
    LimitedTag = 579,
    EventTag = 580,
    LoginTag = 581,
    MagazineTag = 582,
    CardTag = 583,
}
