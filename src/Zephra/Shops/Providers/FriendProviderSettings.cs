namespace Zephra.Shops;

public sealed class FriendProviderSettings : PagedProviderSettings
{
    /// <summary>Whether the player himself comes first in the list.</summary>
    public bool IncludeSelf { get; init; }
}
