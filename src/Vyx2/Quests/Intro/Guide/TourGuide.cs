using Vyx2.UI;

namespace Vyx2.Quests;

/// <summary>
/// Takes the player through the steps of a chapter. Only what he is shown can be pressed then. Whenever that is out of sight, nothing is
/// shielded and nothing asked of him: the same step goes on when he comes back.
/// </summary>
public sealed class TourGuide
{
    private static readonly StaticState<TourGuide?> Leading = new(() => null);

    /// <summary>Seconds in which one screen makes way for another.</summary>
    private const double Patience = 1;

    private readonly IReadOnlyList<TourStep> steps;
    private readonly List<Quest> quests;
    private readonly StepSign sign;
    private readonly CancellationTokenSource end;
    private bool hasSaidGoodbye;
    private bool isCalledBack;

    private TourGuide(IReadOnlyList<TourStep> steps, StepSign sign, CancellationToken end)
    {
        (this.steps, this.sign) = (steps, sign);
        quests = [.. steps.Select(step => QuestManager.GetQuest(step.Quest))];
        this.end = CancellationTokenSource.CreateLinkedTokenSource(end);
    }

    /// <summary>There is one of him.</summary>
    public static TourGuide? Current => Leading.Value;

    /// <summary>Says whether the player has done everything.</summary>
    /// <param name="steps">In their order. What he has done by himself is not asked of him again.</param>
    /// <param name="conversationId">Has a page for each step, under the number of its quest.</param>
    /// <param name="end">Ends the tour without a word.</param>
    public static async Task<bool> Lead(IReadOnlyList<TourStep> steps, string conversationId, CancellationToken end)
    {
        Current?.end.Cancel();
        var guide = new TourGuide(steps, new StepSign(conversationId), end);
        Leading.Value = guide;
        FlowEvents.Raised += guide.StopWhenLeft;
        try
        {
            await guide.LeadThroughAll();
            return true;
        }
        catch (OperationCanceledException) when (!end.IsCancellationRequested)
        {
            return false;
        }
        finally
        {
            FlowEvents.Raised -= guide.StopWhenLeft;
            if (Current == guide)
                Leading.Value = null;
            guide.sign.Remove();
        }
    }

    /// <summary>The player wants to go on from where he is.</summary>
    public void CallBack() => isCalledBack = true;

    private async Task LeadThroughAll()
    {
        quests.ForEach(quest => quest.UnComplete());
        for (var i = 0; i < steps.Count; i++)
        {
            foreach (var quest in quests.Skip(i).Take(2).Where(quest => quest is { IsActive: false, Completed: false }))
                await quest.AcceptQuest(end.Token);

            // What the last step has opened may still be on its way.
            var step = steps[i];
            var patience = App.Clock.Time + Patience;
            await Until(() => IsDone(i) || sign.IsInSight(step) || App.Clock.Time > patience);

            // Otherwise he has closed it again, and is shown the way.
            isCalledBack = true;
            while (!IsDone(i))
                await LeadTo(i);
        }
    }

    /// <summary>Comes back when the step is done or its control has gone out of sight.</summary>
    private async Task LeadTo(int index)
    {
        var shown = FindWay(index);
        if (shown is null || Writing.IsGoingOn)
        {
            sign.Remove();
            await Until(() => IsDone(index) || (!Writing.IsGoingOn && FindWay(index) is not null));
            return;
        }

        await sign.Show(shown, end.Token);
        await Until(() => IsDone(index) || FindWay(index) != shown);
        if (IsDone(index) || shown != steps[index])
            return;

        sign.Remove();
        await App.Loop.Seconds(Patience, end.Token);
        if (!IsDone(index) && !sign.IsInSight(shown))
            await LetGo(index);
    }

    /// <summary>Whoever does the next thing at once is not asked to go back.</summary>
    private bool IsDone(int index) => quests.Skip(index).Take(2).Any(quest => quest.Completed);

    /// <summary>Looks ten times a second, for a look takes in the whole screen.</summary>
    private async Task Until(Func<bool> condition)
    {
        while (!condition())
            await App.Loop.Seconds(0.1, end.Token);
    }

    private TourStep? FindWay(int index) =>
        sign.IsInSight(steps[index]) ? steps[index] : isCalledBack ? steps.Take(index).LastOrDefault(sign.IsInSight) : null;

    /// <summary>What the player does by himself now counts, in whatever order.</summary>
    private async Task LetGo(int index)
    {
        isCalledBack = false;
        foreach (var quest in quests.Skip(index + 1))
            await quest.AcceptQuest(end.Token);
        if (hasSaidGoodbye)
            return;

        hasSaidGoodbye = true;
        Controllers.Get<HostNotificationPopupHandler>().Open(new HostNotificationData { Locale = "VYX2_TOUR_DETOUR", HostImage = "host_face", TimeToExist = 3f });
    }

    private void StopWhenLeft(string eventName, object? argument)
    {
        if (eventName == VYXEvents.QuestInterruptApproved)
            end.Cancel();
    }
}
