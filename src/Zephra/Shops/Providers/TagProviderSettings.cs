namespace Zephra.Shops;

public class TagProviderSettings : PagedProviderSettings
{
    /// <summary>An item must have all of them.</summary>
    public string[]? TagIds { get; init; }

    public string[] TagIdsIn(ShopModel shop) => [.. TagIds ?? [], .. shop.GlobalTagIds ?? []];
}
