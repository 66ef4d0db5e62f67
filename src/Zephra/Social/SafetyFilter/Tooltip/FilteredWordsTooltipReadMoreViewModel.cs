/*
 * Chooses and translates the popup's texts once, in the constructor; nothing is updated later.
 */
using Zephra.Assets;
using Zephra.UI;

namespace Zephra.Social;

/// <summary>Explains why a player's unknown words are hidden, and when that ends.</summary>
public sealed class FilteredWordsTooltipReadMoreViewModel : GenericPopupViewModel
{
    public const string HEADER_KEY = "ZEP_UNKNOWN_WORDS_TITLE";
    public const string BODY1_KEY = "ZEP_UNKNOWN_WORDS_UNTRUSTED_TEXT";
    /// <summary>
    /// The {0} belongs to the key itself; the number is passed to Translate separately.
    /// </summary>
    public const string BODY2_KEY = "ZEP_REACH_LEVEL_OR_VIP{0}";
    public const string ACCEPT_KEY = "OK";
    public const string BODY1_COPPA_KEY = "ZEP_UNKNOWN_WORDS_COPPA_TEXT{0}";

    public FilteredWordsTooltipReadMoreViewModel(
        bool isCoppaUser, bool isUnderage, int minAge, int requiredLevel, ILocalizationManager localizationManager)
    {
        Header = localizationManager.Translate(HEADER_KEY, null);
        Accept = localizationManager.Translate(ACCEPT_KEY, null);
        // Both conditions are needed: a player under COPPA who is not underage gets the ordinary
        // texts. With a minAge of 13, an underage one gets Body1 with 13, and Body2 is not set,
        // because no level would help him.
        if (isCoppaUser && isUnderage)
        {
            Body1 = localizationManager.Translate(BODY1_COPPA_KEY, [minAge]);
            return;
        }

        Body1 = localizationManager.Translate(BODY1_KEY, null);
        Body2 = localizationManager.Translate(BODY2_KEY, [requiredLevel]);
    }

    public override void AcceptAction() => Close();
}
