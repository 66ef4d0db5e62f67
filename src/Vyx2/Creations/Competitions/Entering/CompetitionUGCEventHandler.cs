/*
 * Reacts to events about creations in competitions, mostly by opening a popup. A withdrawal takes
 * two events: the request looks up the competition and asks the player, and the confirmation
 * deletes the entry. Both go through OrApologize, which reports a failure and shows an error
 * popup. Success is announced with a further event of the same type.
 */
using Zephra.Creations;
using Zephra.UI;

namespace Vyx2.Creations;

/// <summary>Tells the player why his creation is locked, and withdraws it from its competition if he asks for that.</summary>
public sealed class CompetitionUGCEventHandler(IViewManager viewManager, ICompetitionController competitions, IEventBus eventBus) : IEventHandler<CompetitionUGCEvent>
{
    private const string Active = "Active";

    /// <summary>
    /// Execute cannot be awaited, so the work runs on by itself, and Detach receives what fails
    /// outside OrApologize.
    /// </summary>
    public void Execute(CompetitionUGCEvent e) => Answer(e).Detach("A competition entry could not be looked after");

    /// <summary>
    /// The remaining types need no answer here. Among them is UGCUnsubmitted, which Withdraw
    /// publishes itself, so its own event does not start another round.
    /// </summary>
    private Task Answer(CompetitionUGCEvent e) => e.Type switch
    {
        CompetitionUGCEvent.EventType.SelectedLockedUGC => Show<UGCLockedPopupViewModel>(popup => popup.WithContext(e.UgcInfo, anotherCompetition: true)),
        CompetitionUGCEvent.EventType.ClickedOnUGCLock => Show<UGCLockedPopupViewModel>(popup => popup.WithContext(e.UgcInfo, anotherCompetition: false)),
        CompetitionUGCEvent.EventType.UnsubmitUGCRequested => OrApologize(() => AskToWithdraw(e.UgcInfo)),
        CompetitionUGCEvent.EventType.UnsubmitUGCConfirmed => OrApologize(() => Withdraw(e.UgcInfo)),
        _ => Task.CompletedTask,
    };

    private async Task AskToWithdraw(UgcInfo ugc)
    {
        if (await competitions.GetCompetitionForEntry(ugc.Id!, CancellationToken.None) is not { } competition)
        {
            eventBus.Publish(new GenericErrorPopupEvent());
            return;
        }

        // Placements are requested only for a decided competition. Otherwise placements stays
        // null, and the comparison with true below makes isWinner false.
        var placements = competition.Status == CompetitionStatus.Decided
            ? await competitions.GetCompetitionPlacements(competition.Id!, competition.Type!, CancellationToken.None)
            : null;
        var isWinner = placements?.Any(placement => placement.UgcId == ugc.Id) == true;
        // While the competition is Undecided, the popup is told that the entry cannot be
        // withdrawn.
        await Show<UnsubmitUGCPopupViewModel>(popup => popup.WithContext(ugc, canUnsubmit: competition.Status != CompetitionStatus.Undecided, isWinner));
    }

    private async Task Withdraw(UgcInfo ugc)
    {
        // The creation's own id serves as the id of the entry. The local status changes only after
        // the backend has agreed, so a refused deletion leaves the creation as it was.
        if (await competitions.DeleteEntry(ugc.Id!, CancellationToken.None))
        {
            eventBus.Publish(new CompetitionUGCEvent(CompetitionUGCEvent.EventType.UGCUnsubmitted, ugc));
            ugc.LifecycleStatus = Active;
        }
        else
        {
            eventBus.Publish(new GenericErrorPopupEvent());
        }
    }

    /// <summary>
    /// Takes a function instead of a task, so that exceptions thrown before the first await are
    /// caught as well. Cancellation is no failure to the player and passes through without a popup.
    /// </summary>
    private async Task OrApologize(Func<Task> work)
    {
        try
        {
            await work();
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            Report.Exception(e);
            eventBus.Publish(new GenericErrorPopupEvent());
        }
    }

    private Task Show<TPopup>(Func<TPopup, GenericPopupViewModel> fill)
        where TPopup : GenericPopupViewModel => CompetitionPopups.Show(viewManager, fill, CancellationToken.None);
}
