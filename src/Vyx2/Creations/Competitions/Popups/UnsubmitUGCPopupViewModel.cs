/*
 * Fills a popup that either confirms the withdrawal of an entry or explains why it is impossible,
 * depending on the flags given to WithContext.
 */
using Zephra.Assets;
using Zephra.Creations;

namespace Vyx2.Creations;

/// <summary>Asks whether to withdraw an entry. While the winners are being chosen, it only says that the entry cannot be withdrawn.</summary>
public sealed class UnsubmitUGCPopupViewModel(ILocalizationManager localization, IEventBus eventBus) : CompetitionPopupViewModel(eventBus)
{
    private const string UnsubmittableHeadederLocale = "VYX2_COMPETITION_POPUP_REMOVE_HEADLINE";
    private const string NonUnsubmittableHeadederLocale = "VYX2_COMPETITION_POPUP_LOCKED_HEADLINE";
    private const string UnsubmittableBodyLocale = "VYX2_COMPETITION_POPUP_REMOVE_TEXT";
    private const string WinnerBodyLocale = "VYX2_COMPETITION_POPUP_LOCKED_WINNER";
    private const string NonUnsubmittableBodyLocale = "VYX2_COMPETITION_POPUP_LOCKED_CLOSED";
    private const string RemoveButtonLocale = "VYX2_COMPETITION_POPUP_REMOVEIT";
    private const string CancelLocale = "VYX2_CANCEL";

    /// <summary>
    /// Without permission to withdraw, the accept text is null and only the cancel text is filled
    /// in.
    /// </summary>
    public UnsubmitUGCPopupViewModel WithContext(UgcInfo creation, bool canUnsubmit, bool winner)
    {
        Creation = creation;
        Header = localization.Translate(canUnsubmit ? UnsubmittableHeadederLocale : NonUnsubmittableHeadederLocale);
        // A missing permission outranks winning: canUnsubmit false gives the CLOSED text even for
        // a winner. With permission, a winner gets the WINNER text under the same REMOVE headline
        // as others.
        Body1 = localization.Translate(!canUnsubmit ? NonUnsubmittableBodyLocale : winner ? WinnerBodyLocale : UnsubmittableBodyLocale);
        (Accept, Decline) = (canUnsubmit ? localization.Translate(RemoveButtonLocale) : null, localization.Translate(CancelLocale));
        return this;
    }

    public override void AcceptAction() => PublishAndClose(CompetitionUGCEvent.EventType.UnsubmitUGCConfirmed);

    public override void DeclineAction() => Close();
}
