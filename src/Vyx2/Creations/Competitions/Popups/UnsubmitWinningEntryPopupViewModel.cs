/*
 * Fills a popup in which the usual roles are swapped: accepting only closes it, while declining
 * confirms the withdrawal.
 */
using Zephra.Assets;
using Zephra.Creations;

namespace Vyx2.Creations;

/// <summary>Warns a winner before he withdraws his entry. The accept button keeps the entry.</summary>
public sealed class UnsubmitWinningEntryPopupViewModel(ILocalizationManager localization, IEventBus eventBus) : CompetitionPopupViewModel(eventBus)
{
    private const string HeaderLocale = "VYX2_COMPETITION_POPUP_LOCKED_WINNER1";
    private const string BodyLocale = "VYX2_COMPETITION_POPUP_LOCKED_WINNER2";
    private const string CancelLocale = "CANCEL";
    private const string RemoveItLocale = "VYX2_COMPETITION_POPUP_REMOVEIT";

    /// <summary>
    /// The texts are swapped to match the actions: Accept reads cancel and Decline reads remove.
    /// Change texts and actions together, or a button does the opposite of its label.
    /// </summary>
    public UnsubmitWinningEntryPopupViewModel WithContext(UgcInfo creation)
    {
        Creation = creation;
        (Header, Body1) = (localization.Translate(HeaderLocale), localization.Translate(BodyLocale));
        (Accept, Decline) = (localization.Translate(CancelLocale), localization.Translate(RemoveItLocale));
        return this;
    }

    public override void AcceptAction() => Close();

    public override void DeclineAction() => PublishAndClose(CompetitionUGCEvent.EventType.UnsubmitUGCConfirmed);
}
