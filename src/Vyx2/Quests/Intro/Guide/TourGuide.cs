using Vyx2.Rooms;
using Vyx2.Shops;
using Vyx2.UI;
using Zephra.Net;
using Zephra.UI;

namespace Vyx2.Quests;

/// <summary>
/// Guides the player through the steps of a chapter, during which he can click only what is shown to him. If he leaves the screen of a step, the
/// guide waits. It continues with the same step when the player returns to that screen or clicks the host.
/// </summary>
public sealed class TourGuide
{
    private static readonly StaticState<TourGuide?> Leading = new(() => null);

    /// <summary>Seconds to wait for the next screen to open.</summary>
    private const double Patience = 1;

    private readonly List<TourStep> steps;

    /// <summary>The steps that the player has to do. The others only show him the way.</summary>
    private readonly List<TourStep> tasks;
    private readonly StepSign sign;
    private readonly CancellationTokenSource end;
    private TourStep? present;

    /// <summary>The step that was shown last on the way to the present one. The room in which that happened is stored below.</summary>
    private TourStep? last;
    private string? lastRoom;
    private bool hasSaidGoodbye;
    private bool isGone;

    private TourGuide(List<TourStep> steps, IntroQuestId chapter, StepSign sign, CancellationToken end)
    {
        this.steps = steps;
        this.sign = sign;
        Chapter = chapter;
        tasks = steps.FindAll(step => !step.IsWay);
        this.end = CancellationTokenSource.CreateLinkedTokenSource(end);
    }

    /// <summary>The active guide, or null. There is never more than one.</summary>
    public static TourGuide? Current => Leading.Value;

    /// <summary>The chapter, or none if the steps do not belong to a chapter.</summary>
    public IntroQuestId Chapter { get; }

    /// <summary>Whether the player has left the tour for now. Nothing is shown to him until he comes back.</summary>
    public bool IsResting { get; private set; }

    private static string? Room => CurrentMultiplayerChatRoom.Value?.CurrentRoomType;

    private static bool IsLoading =>
        Managers.SceneManager.IsChanging || ChatRoomManager.Instance.IsJoining || Managers.ViewManager.IsOpening || Managers.AssetManager.IsLoading;

    private List<Quest> Quests => tasks.ConvertAll(QuestOf);

    /// <summary>Guides the player through the steps. Returns true if he has done them all, and false if he has left the tour.</summary>
    /// <param name="steps">The steps in their order. Those that the player has already done are skipped.</param>
    /// <param name="chapter">The chapter to which the steps belong.</param>
    /// <param name="conversationId">A conversation that contains a page for each step. The page's id is the number of the step's quest.</param>
    /// <param name="end">Cancels the tour. An <see cref="OperationCanceledException"/> is thrown then.</param>
    public static async Task<bool> Lead(List<TourStep> steps, IntroQuestId chapter, string conversationId, CancellationToken end)
    {
        var former = Current;
        former?.Stop();
        var guide = new TourGuide(steps, chapter, new StepSign(conversationId), end);
        Leading.Value = guide;
        if (chapter != IntroQuestId.none)
            TourMemory.Enter(chapter);

        // What the guide hears of while it waits is stored together with these.
        TourMemory.Recall(guide.Quests);
        FlowEvents.Raised += guide.Hear;
        try
        {
            // The former guide removes its shields and words, and must not remove the new ones with them.
            await App.Loop.Until(() => former is null or { isGone: true });
            guide.end.Token.ThrowIfCancellationRequested();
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
            guide.isGone = true;
        }
    }

    /// <summary>Whether the player is being shown something in this <see cref="TourScreen"/> now.</summary>
    public static bool IsLeadingIn(string screen) => Current is { IsResting: false, present: { } step } && step.In == screen;

    /// <summary>Whether the host is about to say where to click.</summary>
    public static bool IsAboutToSpeak => Current?.sign.IsAppearing == true;

    /// <summary>Whether this step is the present one or may be done instead of it.</summary>
    public static bool AsksFor(IntroQuestId quest) => Current is { present: { } step } guide && guide.Next(step).Any(next => next.Quest == quest);

    /// <summary>Continues the tour, because the player wants to go on from where he is.</summary>
    public void CallBack() => (IsResting, last) = (false, null);

    /// <summary>Ends the tour, because the player does not want to continue.</summary>
    public void Stop() => end.Cancel();

    private async Task LeadThroughAll()
    {
        // A completed step can become open again, for example if the player leaves an editor without saving.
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

            // The last step may have opened a screen that is still loading. On a slow line, nothing leads the player back meanwhile.
            while (!await Appears(step) && (IsLoading || HttpRequest.IsAnyUnderWay))
                sign.Remove();
        }

        // The steps of a chapter stay stored. If it cannot be paid now, it is completed later without being done again.
        if (Chapter == IntroQuestId.none)
            TourMemory.Forget(Quests);
    }

    /// <summary>Gives a step a moment to come in sight. Returns false if it has neither done that nor been completed.</summary>
    private async Task<bool> Appears(TourStep step)
    {
        var patience = App.Clock.Time + Patience;
        await Until(() => IsDone(step) || sign.IsInSight(step) || App.Clock.Time > patience);
        return IsDone(step) || sign.IsInSight(step);
    }

    /// <summary>Shows the player a step, or the way to it. Returns when the step is done or something else has to be shown.</summary>
    private async Task LeadTo(TourStep step)
    {
        var shown = FindWay(step);
        if (HasLeft(shown))
        {
            await LetGo(step);
        }
        else if (shown is null || Writing.IsUnfinished)
        {
            sign.Remove();
            await Until(() => IsDone(step) || CanGuide(FindWay(step)));
        }
        else if (shown == step || shown.In != step.In || await IsStill(shown, step))
        {
            IsResting = false;
            (last, lastRoom) = (shown, Room);
            var window = App.Screen.Size;
            await sign.Show(shown, end.Token);

            // In a window of another size, the words have to be placed anew.
            await Until(() => IsDone(step) || FindWay(step) != shown || HasLeft(shown) || App.Screen.Size != window);
        }
    }

    /// <summary>Whether the player has left the screen of the last step without getting any further.</summary>
    /// <param name="next">The step that could be shown to him now, or null.</param>
    private bool HasLeft(TourStep? next) => last is not null
        && ((IntroQuestUiDb.IsCrossroads(last.In) && Room != lastRoom) || (!StepSign.IsOpen(last.In) && (next is null || steps.IndexOf(next) < steps.IndexOf(last))));

    /// <summary>Whether the guide can go on: there is a way to show and the player does not write, or he has left the last step's screen.</summary>
    private bool CanGuide(TourStep? way) => HasLeft(way) || (way is not null && !Writing.IsUnfinished);

    /// <summary>
    /// Waits until everything has loaded, because the control itself may still appear. Returns whether the way to it must still be shown.
    /// </summary>
    private async Task<bool> IsStill(TourStep way, TourStep step)
    {
        await UntilLoaded();
        var patience = App.Clock.Time + Patience;
        await Until(() => IsDone(step) || FindWay(step) != way || App.Clock.Time > patience);
        return !IsDone(step) && FindWay(step) == way;
    }

    private Task UntilLoaded() => Until(static () => !IsLoading);

    private async Task LetGo(TourStep step)
    {
        sign.Remove();

        // The player may be talking to the host, or the next screen may still be loading.
        await ConversationPopup.UntilSilence(end.Token);
        await UntilLoaded();
        var patience = App.Clock.Time + Patience;
        await Until(() => IsDone(step) || !HasLeft(FindWay(step)) || App.Clock.Time > patience);
        if (!IsDone(step) && HasLeft(FindWay(step)) && !MayArrive())
            await Rest();

        // What he clicked in the screen may lead to a room. On a slow line, that begins to load only after several answers.
        bool MayArrive() => !IntroQuestUiDb.IsCrossroads(last!.In) && (HttpRequest.IsAnyUnderWay || ChatRoomManager.Instance.IsJoining);
    }

    private static Quest QuestOf(TourStep step) => QuestManager.GetQuest(step.Quest);

    private static Task Accept(TourStep step) => QuestOf(step) is { IsActive: false, Completed: false } quest ? quest.AcceptQuest() : Task.CompletedTask;

    /// <summary>
    /// The steps that may be done now: the present one, the next one, and the aim of the chapter. A player who is ahead does not have to go back.
    /// </summary>
    private IEnumerable<TourStep> Next(TourStep step) => tasks.Where((other, i) => other.IsAim || i - tasks.IndexOf(step) is 0 or 1);

    private bool IsDone(TourStep step) => Next(step).Any(next => QuestOf(next).Completed);

    /// <summary>Waits for a condition. It is checked only ten times per second, because checking searches the whole screen.</summary>
    private async Task Until(Func<bool> condition)
    {
        while (!condition())
            await App.Loop.Seconds(0.1, end.Token);
    }

    /// <summary>
    /// The step itself if its control is visible. Otherwise the last earlier step that can be done now and leads there, or null. Nothing leads
    /// there while the player is asked to buy or remove what he does not own.
    /// </summary>
    private TourStep? FindWay(TourStep step)
    {
        var isAtCrossroads = IntroQuestUiDb.IsCrossroads(step.In);
        if (sign.IsInSight(step))
            return IsResting && isAtCrossroads ? null : step;
        if (IsResting || Managers.UIManager.GetFirstInstanceOf<UnownedItemsSelector>() is not null)
            return null;

        // Some controls stand only in one of the rooms, as the one that opens the home's editor.
        var ways = steps.TakeWhile(other => other != step).Where(sign.IsInSight);
        if (!StepSign.IsOpen(step.In) || (isAtCrossroads && !StepSign.IsThere(step)))
            return ways.LastOrDefault();
        return isAtCrossroads ? null : ways.LastOrDefault(way => way.In == step.In);
    }

    /// <summary>Stops guiding. Until the player comes back, he can do the remaining steps in any order.</summary>
    private async Task Rest()
    {
        (IsResting, last) = (true, null);
        foreach (var task in tasks)
            await Accept(task);

        // Makes the host in the room invite the player again.
        FlowEvents.Raise(VYXEvents.ConversationClosed, sign.ConversationId);
        if (hasSaidGoodbye)
            return;

        hasSaidGoodbye = true;
        Controllers.Get<HostNotificationPopupHandler>().Open(new HostNotificationData
        {
            Kind = NoticeKind.Banner, Locale = "VYX2_TOUR_DETOUR", HostImage = "host_face", TimeToExist = 3f, IsWanted = () => IsResting && Current == this,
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
