namespace Zephra.Shops;

public class PagedProviderSettings : IProviderSettings
{
    /// <summary>0 keeps that of the shop.</summary>
    public int PageSizeOverride { get; init; }
}
