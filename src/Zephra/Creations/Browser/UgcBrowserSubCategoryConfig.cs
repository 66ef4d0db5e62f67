using Zephra.UI;

namespace Zephra.Creations;

public sealed class UgcBrowserSubCategoryConfig : BrowserSubCategoryConfig
{
    /// <summary>What <see cref="BrowserSubCategoryConfig.DataProviderType"/> may be.</summary>
    public static IReadOnlyList<string> DataProviders { get; } =
    [
        UgcTypeConstants.UgcFilterMyFriends,
        UgcTypeConstants.UgcFilterMyUgc,
        UgcTypeConstants.UgcFilterProfileUgc,
        UgcTypeConstants.UgcFilterRecentUgc,
        UgcTypeConstants.UgcFilterTopAllTimeUgc,
        UgcTypeConstants.UgcFilterTopWeeklyUgc,
    ];
}
