/*
 * Adds to the base settings the list of provider names that they may use. A new provider needs an
 * entry here and a constant in UgcTypeConstants.
 */
using Zephra.UI;

namespace Zephra.Creations;

public sealed class UgcBrowserSubCategoryConfig : BrowserSubCategoryConfig
{
    /// <summary>The allowed values of <see cref="BrowserSubCategoryConfig.DataProviderType"/>.</summary>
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
