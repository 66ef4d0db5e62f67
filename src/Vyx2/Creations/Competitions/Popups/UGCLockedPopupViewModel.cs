/*
 * Fills a popup with one of two pairs of texts about a locked creation, and turns its two buttons
 * into closing or a request to withdraw.
 */
using Zephra.Assets;
using Zephra.Creations;

namespace Vyx2.Creations;

/// <summary>Says that a creation is locked because it takes part in a competition, and offers to withdraw it.</summary>
public sealed class UGCLockedPopupViewModel(ILocalizationManager localization, IEventBus eventBus) : CompetitionPopupViewModel(eventBus)
{
    private const string SameCometitionHeaderLocale = "VYX2_COMPETITION_POPUP_LOCKED_HEADLINE";
    private const string DifferentCompetitionHeaderLocale = "VYX2_COMPETITION_POPUP_ALREADYSUBMITTED_HEADLINE";
    private const string SameCompetitionLocale = "VYX2_COMPETITION_POPUP_LOCKED_TEXT";
    private const string DifferentCompetitionLocale = "VYX2_COMPETITION_POPUP_ALREADYSUBMITTED";
    private const string OKLocale = "VYX2_OK";
    private const string RemoveLinkLocale = "VYX2_COMPETITION_POPUP_LOCKED_REMOVE_BTN";

    /// <summary>
    /// Must run before the popup is shown, since it sets the creation and the texts. The flag
    /// switches headline and body together: true takes both ALREADYSUBMITTED texts, false both
    /// LOCKED ones.
    /// </summary>
    public UGCLockedPopupViewModel WithContext(UgcInfo creation, bool anotherCompetition)
    {
        Creation = creation;
        Header = localization.Translate(anotherCompetition ? DifferentCompetitionHeaderLocale : SameCometitionHeaderLocale);
        Body1 = localization.Translate(anotherCompetition ? DifferentCompetitionLocale : SameCompetitionLocale);
        (Accept, Link) = (localization.Translate(OKLocale), localization.Translate(RemoveLinkLocale));
        return this;
    }

    public override void AcceptAction() => Close();

    /// <summary>
    /// Only requests the withdrawal; the confirming event is a separate type, UnsubmitUGCConfirmed.
    /// </summary>
    public override void LinkAction() => PublishAndClose(CompetitionUGCEvent.EventType.UnsubmitUGCRequested);
}
