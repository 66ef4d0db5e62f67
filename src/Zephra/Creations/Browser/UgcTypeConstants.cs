/*
 * Takes the names of lists from the provider classes with nameof, so renaming a class also changes
 * the string that settings must contain.
 */
namespace Zephra.Creations;

/// <summary>The names of categories and lists that the settings of creation browsers may use.</summary>
public static class UgcTypeConstants
{
    /// <summary>
    /// Case counts in UGCBrowserController's editor lookup, where "avatar" and "Avatar" are
    /// different keys.
    /// </summary>
    public const string UgcTypeAvatar = "avatar";
    public const string UgcTypeArtbook = "Artbook";
    public const string UgcFilterMyFriends = nameof(BrowserDataProviderMyFriendsUgc);
    public const string UgcFilterMyUgc = nameof(BrowserDataProviderMyUgc);
    public const string UgcFilterRecentUgc = nameof(BrowserDataProviderRecentUgc);
    public const string UgcFilterProfileUgc = nameof(BrowserDataProviderProfileUgc);
    public const string UgcFilterTopAllTimeUgc = nameof(BrowserDataProviderTopUgcAllTime);
    public const string UgcFilterTopWeeklyUgc = nameof(BrowserDataProviderTopUgcWeekly);
}
