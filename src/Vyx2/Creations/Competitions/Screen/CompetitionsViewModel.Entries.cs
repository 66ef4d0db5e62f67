/*
 * Reacts to events about the player's creations by entering a chosen one or updating the screen
 * after a withdrawal. Submit sends the entry and explains a refusal; OnWithdrawn only adjusts what
 * is shown. Both work on the State and yourSubmission that the rest of the class uses.
 */
using Zephra.Creations;
using Zephra.UI;

namespace Vyx2.Creations;

/// <content>Enters and withdraws the player's own creation.</content>
public sealed partial class CompetitionsViewModel
{
    private void OnCompetitionUgcEvent(CompetitionUGCEvent e)
    {
        if (e.Type == CompetitionUGCEvent.EventType.SelectedUGCToSubmitToCompetition)
            Submit(e.UgcInfo).Detach("A creation was not entered");
        else if (e.Type == CompetitionUGCEvent.EventType.UGCUnsubmitted)
            OnWithdrawn(e.UgcInfo.Id);
    }

    /// <summary>
    /// Enters a creation. The player may have chosen it before the competition has loaded, and may already look at another one when the answer arrives.
    /// </summary>
    private async Task Submit(UgcInfo creation)
    {
        await App.Loop.Until(() => CurrentCompetition is not null, lifetime.Token);
        // Kept in a local, because CurrentCompetition can change during the request.
        var competition = CurrentCompetition!;
        try
        {
            // Sent without a cancellable token, so closing the screen does not abort an entry
            // under way.
            if (!await competitions.SubmitEntry(competition.Id!, creation.Id!, creation.Type!.ToLowerInvariant(), CancellationToken.None))
            {
                eventBus.Publish(new GenericErrorPopupEvent());
                return;
            }
        }
        catch (CompetitionEntrySubmittedTooLateException)
        {
            await Explain("VYX2_COMPETITION_TOOLATE_HEADLINE", "VYX2_COMPETITION_TOOLATE_TEXT");
            return;
        }
        catch (HiddenCreationException)
        {
            await Explain("VYX2_COMPETITION_PRIVATE_HEADLINE", "VYX2_CREATION_SOMEBODY_LEFT");
            return;
        }

        creation.LifecycleStatus = "Locked";
        // If the player has moved on, the other competition's state must stay as it is. The
        // tracking and the popup still follow, for the competition that was entered.
        if (competition == CurrentCompetition)
            (yourSubmission, State) = (creation.Id, CompetitionViewState.Submitted);
        tracking.TrackEntrySubmitted(competition);
        await CompetitionPopups.Show<SubmittedPopupViewModel>(viewManager, popup => popup.WithContext(creation, WinnersAnnouncedDateOf(competition)), lifetime.Token);
    }

    private Task Explain(string headline, string text) =>
        CompetitionPopups.Show<GenericInfoViewModel>(viewManager, popup => popup.WithContext(headline, text, "VYX2_OK"), CancellationToken.None);

    private void OnWithdrawn(string? creationId)
    {
        // A winner is hidden in the list and the state stays Decided. Otherwise only the player's
        // own entry matters, and the end time chooses the state: with an end at 18:00, a
        // withdrawal at 17:59 gives Open, one at 18:00 gives Closed.
        if (State == CompetitionViewState.Decided)
        {
            WinnersModel.HideWinner(creationId);
        }
        else if (creationId == yourSubmission && CurrentCompetition is { } competition)
        {
            State = competition.EndTime > Now ? CompetitionViewState.Open : CompetitionViewState.Closed;
            tracking.TrackEntryUnsubmitted(competition);
        }
    }
}
