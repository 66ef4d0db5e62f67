namespace Zephra.Shops;

public class TagProviderSettings : PagedProviderSettings
{
    /// <summary>The tags that an item must have; all of them are required.</summary>
    public string[]? TagIds { get; init; }

    public string[] TagIdsIn(ShopModel shop) => [.. TagIds ?? [], .. shop.GlobalTagIds ?? []];
}
