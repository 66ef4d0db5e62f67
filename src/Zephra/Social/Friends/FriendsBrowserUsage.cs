namespace Zephra.Social;

/// <summary>
/// Counts the open friend lists for analytics. Two different screens can be open at once but count as one feature, which is in use from
/// the first opening to the last closing.
/// </summary>
internal static class FriendsBrowserUsage
{
    private static readonly StaticState<int> OpenScreens = new(() => 0);

    /// <returns>True if this is the first open screen, so that the usage begins.</returns>
    public static bool Enter() => ++OpenScreens.Value == 1;

    /// <returns>True if no screen is open any more, so that the usage ends.</returns>
    public static bool Leave() => --OpenScreens.Value == 0;
}
