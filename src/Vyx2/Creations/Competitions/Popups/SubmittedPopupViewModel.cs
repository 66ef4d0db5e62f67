/*
 * Confirms an entry and offers to take it back at once. The constructor sets the texts that are
 * the same for each entry; WithContext must follow, since it sets the creation that DeclineAction
 * sends and builds the body.
 */
using Engine.Text;
using Zephra.Assets;
using Zephra.Creations;

namespace Vyx2.Creations;

/// <summary>Wishes the player good luck, and names the day on which the winners are announced.</summary>
public sealed class SubmittedPopupViewModel : CompetitionPopupViewModel
{
    private const string TitleLocale = "GOOD_LUCK";
    private const string OKLocale = "VYX2_OK";
    private const string UnsubitLocale = "VYX2_COMPETITION_POPUP_REMOVEENTRY";
    private const string WinnersAnnouncedLocale = "VYX2_COMPETITION_POPUP_WINNERSANNOUNCED";

    private readonly ILocalizationManager localization;

    public SubmittedPopupViewModel(ILocalizationManager localization, IEventBus eventBus)
        : base(eventBus)
    {
        this.localization = localization;
        Header = localization.Translate(TitleLocale);
        Accept = localization.Translate(OKLocale);
        Decline = localization.Translate(UnsubitLocale);
    }

    /// <param name="creation">The entry.</param>
    /// <param name="winnersAnnounced">The time in UTC.</param>
    public SubmittedPopupViewModel WithContext(UgcInfo creation, DateTime winnersAnnounced)
    {
        Creation = creation;
        // A kind that is unknown or has no Studio gets no introduction; the title and the date
        // still appear.
        var introduction = CreationKinds.Find(creation.Type)?.Studio is { SubmittedKey: var key } ? localization.Translate(key) : "";
        // The day can differ from the one in UTC: 23:30 on 5 May is already 6 May for a player two
        // hours ahead.
        var day = DateFormat.LocalizeMonthDayPattern(winnersAnnounced.ToLocalTime());
        // The player wrote the title, so it is escaped to keep its characters from acting as
        // formatting.
        Body1 = $"{introduction}\n\n{RichText.Escape(creation.Title)}\n\n{localization.Translate(WinnersAnnouncedLocale, [day])}";
        return this;
    }

    public override void AcceptAction() => Close();

    /// <summary>
    /// This sends the confirmation directly instead of the request, so the entry is withdrawn
    /// without a further question.
    /// </summary>
    public override void DeclineAction() => PublishAndClose(CompetitionUGCEvent.EventType.UnsubmitUGCConfirmed);
}
