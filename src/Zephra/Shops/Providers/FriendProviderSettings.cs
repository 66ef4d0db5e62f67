namespace Zephra.Shops;

public sealed class FriendProviderSettings : PagedProviderSettings
{
    /// <summary>Puts the player himself first.</summary>
    public bool IncludeSelf { get; init; }
}
