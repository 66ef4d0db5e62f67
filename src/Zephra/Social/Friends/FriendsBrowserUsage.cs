namespace Zephra.Social;

/// <summary>
/// The list of friends and the one that a profile leads to can be open at once. Analytics know them as one feature, in use from
/// the first that opens to the last that closes.
/// </summary>
internal static class FriendsBrowserUsage
{
    private static readonly StaticState<int> OpenScreens = new(() => 0);

    /// <returns>Whether the use begins.</returns>
    public static bool Enter() => ++OpenScreens.Value == 1;

    /// <returns>Whether the use ends.</returns>
    public static bool Leave() => --OpenScreens.Value == 0;
}
