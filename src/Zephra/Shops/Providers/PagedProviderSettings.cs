namespace Zephra.Shops;

public class PagedProviderSettings : IProviderSettings
{
    /// <summary>The number of items per page; 0 uses the shop's page size.</summary>
    public int PageSizeOverride { get; init; }
}
