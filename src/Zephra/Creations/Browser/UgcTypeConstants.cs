namespace Zephra.Creations;

/// <summary>Names for the settings of creation browsers.</summary>
public static class UgcTypeConstants
{
    public const string UgcTypeAvatar = "avatar";
    public const string UgcTypeArtbook = "Artbook";
    public const string UgcFilterMyFriends = nameof(BrowserDataProviderMyFriendsUgc);
    public const string UgcFilterMyUgc = nameof(BrowserDataProviderMyUgc);
    public const string UgcFilterRecentUgc = nameof(BrowserDataProviderRecentUgc);
    public const string UgcFilterProfileUgc = nameof(BrowserDataProviderProfileUgc);
    public const string UgcFilterTopAllTimeUgc = nameof(BrowserDataProviderTopUgcAllTime);
    public const string UgcFilterTopWeeklyUgc = nameof(BrowserDataProviderTopUgcWeekly);
}
