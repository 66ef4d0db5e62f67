/*
 * Decides what a tooltip about hidden words shows. The severity is fixed once from the risk level,
 * while the flags and texts are worked out from the profile, the word list and the signed-in
 * session at each read.
 */
using Zephra.Account;
using Zephra.UI;

namespace Zephra.Social;

/// <summary>The hidden words of a message, and the reason why they are hidden.</summary>
public sealed class FilteredWordsTooltipViewModel(long highestRiskLevel, Profile profile, IReadOnlyList<string> filteredWords, IEventBus eventBus) : ViewModel
{
    public const long RISK_LEVEL_UNKNOWN_WORDS = 4;

    /// <summary>
    /// Only a level of exactly 4 gives UnknownWords; 3 and 5 both fall to BadWords.
    /// </summary>
    private readonly FilteredSeverity severity =
        highestRiskLevel == RISK_LEVEL_UNKNOWN_WORDS ? FilteredSeverity.UnknownWords : FilteredSeverity.BadWords;

    public bool IsBadWordsTooltip => severity == FilteredSeverity.BadWords;

    public bool IsOwnProfile => profile.Id == DataModels.Get<UserSession>().Profile?.Id;

    public string? ProfileName => profile.Name;

    public bool HasWordsToShow => filteredWords.Count > 0;

    public string Words => string.Join('\n', filteredWords);

    /// <summary>
    /// Both conditions must hold: another player's profile hides the link even for unknown words.
    /// </summary>
    public bool ReadMoreVisible => IsOwnProfile && severity == FilteredSeverity.UnknownWords;

    public void OpenReadMore() => eventBus.Publish(new FilteredWordsTooltipReadMoreEvent());
}
