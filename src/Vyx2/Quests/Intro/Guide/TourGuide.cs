using Vyx2.Rooms;
using Vyx2.UI;

namespace Vyx2.Quests;

/// <summary>
/// Takes the player through the steps of a chapter. Only what he is shown can be pressed then. Whoever leaves the screen of a step is left
/// alone: the same step goes on when he comes back to its screen or clicks the host.
/// </summary>
public sealed class TourGuide
{
    private static readonly StaticState<TourGuide?> Leading = new(() => null);

    /// <summary>Seconds in which one screen makes way for another.</summary>
    private const double Patience = 1;

    private readonly List<TourStep> steps;

    /// <summary>Those that are asked for.</summary>
    private readonly List<TourStep> tasks;
    private readonly StepSign sign;
    private readonly CancellationTokenSource end;
    private TourStep? present;

    /// <summary>What was shown last on the way to the present step, and in which room.</summary>
    private TourStep? last;
    private string? lastRoom;
    private bool hasSaidGoodbye;
    private bool isResting;

    private TourGuide(List<TourStep> steps, IntroQuestId chapter, StepSign sign, CancellationToken end)
    {
        this.steps = steps;
        this.sign = sign;
        Chapter = chapter;
        tasks = steps.FindAll(step => !step.IsWay);
        this.end = CancellationTokenSource.CreateLinkedTokenSource(end);
    }

    /// <summary>There is one of him.</summary>
    public static TourGuide? Current => Leading.Value;

    /// <summary>None where he leads through something else.</summary>
    public IntroQuestId Chapter { get; }

    private static string? Room => CurrentMultiplayerChatRoom.Value?.CurrentRoomType;

    private List<Quest> Quests => tasks.ConvertAll(QuestOf);

    /// <summary>Says whether the player has done everything.</summary>
    /// <param name="steps">In their order. What he has done by himself is not asked of him again.</param>
    /// <param name="chapter">What they belong to.</param>
    /// <param name="conversationId">Has a page for each step, under the number of its quest.</param>
    /// <param name="end">Ends the tour without a word.</param>
    public static async Task<bool> Lead(List<TourStep> steps, IntroQuestId chapter, string conversationId, CancellationToken end)
    {
        Current?.end.Cancel();
        var guide = new TourGuide(steps, chapter, new StepSign(conversationId), end);
        Leading.Value = guide;
        FlowEvents.Raised += guide.Hear;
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
            FlowEvents.Raised -= guide.Hear;
            if (Current == guide)
                Leading.Value = null;
            guide.sign.Remove();
        }
    }

    /// <summary>Whether he is showing the player something in this <see cref="TourScreen"/>.</summary>
    public static bool IsLeadingIn(string screen) => Current is { isResting: false, present: { } step } && step.In == screen;

    /// <summary>Whether the player is asked for this step now or next.</summary>
    public static bool AsksFor(IntroQuestId quest) => Current is { present: { } step } guide && guide.Next(step).Any(next => next.Quest == quest);

    /// <summary>The player wants to go on from where he is.</summary>
    public void CallBack() => (isResting, last) = (false, null);

    /// <summary>The player wants to see no more of it.</summary>
    public void Stop() => end.Cancel();

    private async Task LeadThroughAll()
    {
        TourMemory.Recall(Quests);

        // What has been done may be undone, as by leaving an editor without saving.
        while (tasks.Find(task => !IsDone(task)) is { } step)
        {
            if (step == present)
            {
                await LeadTo(step);
                continue;
            }

            (present, last) = (step, last?.In == step.In ? last : null);
            foreach (var next in Next(step))
                await Accept(next);

            // What the last step has opened may still be on its way.
            var patience = App.Clock.Time + Patience;
            await Until(() => IsDone(step) || sign.IsInSight(step) || App.Clock.Time > patience);
        }

        TourMemory.Forget(Quests);
    }

    /// <summary>Comes back when the step is done or something else has to be shown.</summary>
    private async Task LeadTo(TourStep step)
    {
        var shown = FindWay(step);
        if (HasLeft(shown))
        {
            await LetGo(step);
        }
        else if (shown is null || Writing.IsGoingOn)
        {
            sign.Remove();
            await Until(() => IsDone(step) || FindWay(step) is var way && (HasLeft(way) || (way is not null && !Writing.IsGoingOn)));
        }
        else if (shown == step || shown.In != step.In || await IsStill(shown, step))
        {
            isResting = false;
            (last, lastRoom) = (shown, Room);
            await sign.Show(shown, end.Token);
            await Until(() => IsDone(step) || FindWay(step) != shown || HasLeft(shown));
        }
    }

    /// <summary>Whether the player is no longer where he was shown something, nor further on.</summary>
    /// <param name="next">What he could be shown now.</param>
    private bool HasLeft(TourStep? next) => last is not null
        && ((IntroQuestUiDb.IsCrossroads(last.In) && Room != lastRoom) || (!StepSign.IsOpen(last.In) && (next is null || steps.IndexOf(next) < steps.IndexOf(last))));

    /// <summary>In a screen that has just opened, the control itself may still be on its way.</summary>
    private async Task<bool> IsStill(TourStep way, TourStep step)
    {
        await UntilLoaded();
        var patience = App.Clock.Time + Patience;
        await Until(() => IsDone(step) || FindWay(step) != way || App.Clock.Time > patience);
        return !IsDone(step) && FindWay(step) == way;
    }

    private Task UntilLoaded() => Until(static () =>
        !Managers.SceneManager.IsChanging && !ChatRoomManager.Instance.IsJoining && !Managers.ViewManager.IsOpening && !Managers.AssetManager.IsLoading);

    private async Task LetGo(TourStep step)
    {
        sign.Remove();

        // He may talk to the host, or be on his way to the next screen.
        await ConversationPopup.UntilSilence(end.Token);
        await UntilLoaded();
        var patience = App.Clock.Time + Patience;
        await Until(() => IsDone(step) || !HasLeft(FindWay(step)) || App.Clock.Time > patience);
        if (!IsDone(step) && HasLeft(FindWay(step)))
            await Rest();
    }

    private static Quest QuestOf(TourStep step) => QuestManager.GetQuest(step.Quest);

    private static Task Accept(TourStep step) => QuestOf(step) is { IsActive: false, Completed: false } quest ? quest.AcceptQuest() : Task.CompletedTask;

    /// <summary>What counts now: the step, the one after it, for whoever does that at once is not asked to go back, and the aim.</summary>
    private IEnumerable<TourStep> Next(TourStep step) => tasks.Where((other, i) => other.IsAim || i - tasks.IndexOf(step) is 0 or 1);

    private bool IsDone(TourStep step) => Next(step).Any(next => QuestOf(next).Completed);

    /// <summary>Looks ten times a second, for a look takes in the whole screen.</summary>
    private async Task Until(Func<bool> condition)
    {
        while (!condition())
            await App.Loop.Seconds(0.1, end.Token);
    }

    /// <summary>The step itself, or the last one before it that can be done now and leads there.</summary>
    private TourStep? FindWay(TourStep step)
    {
        var isAtCrossroads = IntroQuestUiDb.IsCrossroads(step.In);
        if (sign.IsInSight(step))
            return isResting && isAtCrossroads ? null : step;
        if (isResting)
            return null;

        var ways = steps.TakeWhile(other => other != step).Where(sign.IsInSight);
        return !StepSign.IsOpen(step.In) ? ways.LastOrDefault() : isAtCrossroads ? null : ways.LastOrDefault(way => way.In == step.In);
    }

    /// <summary>What the player does by himself now counts, in whatever order.</summary>
    private async Task Rest()
    {
        (isResting, last) = (true, null);
        foreach (var task in tasks)
            await Accept(task);

        // The host calls again from his place.
        FlowEvents.Raise(VYXEvents.ConversationClosed, sign.ConversationId);
        if (hasSaidGoodbye)
            return;

        hasSaidGoodbye = true;
        Controllers.Get<HostNotificationPopupHandler>().Open(new HostNotificationData
        {
            Locale = "VYX2_TOUR_DETOUR", HostImage = "host_face", TimeToExist = 3f, IsWanted = () => isResting && Current == this,
        });
    }

    private void Hear(string eventName, object? argument)
    {
        if (eventName == VYXEvents.QuestInterruptApproved)
            Stop();
        else if (eventName == VYXEvents.QuestCompleted)
            TourMemory.Keep(Quests);
    }
}
