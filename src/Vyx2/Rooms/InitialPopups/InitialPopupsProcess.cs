using Vyx2.Core;
using Zephra.Account;
using Zephra.Hud;
using Zephra.Net;

namespace Vyx2.Rooms;

/// <summary>
/// Shows popups such as rewards and news to a returning player, beginning in his first room, and again on each new day on which he is still in the game.
/// New players see none on their first day.
/// </summary>
/// <param name="createPopupQueue">Creates the popups in their order. The argument tells whether this is the player's first session.</param>
public sealed class InitialPopupsProcess(Func<bool, IEnumerable<InitialPopupHandlerBase>> createPopupQueue) : ProcessEnqueueable
{
    private const int MaxShowCount = 4;

    private static readonly StaticState<Outcome> Shared = new(() => new Outcome());

    private CancellationTokenSource? run;

    public InitialPopupsProcess()
        : this(CreatePopupQueue)
    {
    }

    /// <summary>Raised just before <see cref="IsDone"/> becomes true. Not raised if the player signs out earlier.</summary>
    public static event EventHandler? InitialPopupDoneEvent
    {
        add => Shared.Value.Done += value;
        remove => Shared.Value.Done -= value;
    }

    public static new bool IsDone => Shared.Value.IsDone;

    /// <summary>Whether this is the first session in which the player has entered a room. It ends with its day.</summary>
    public static bool IsFirstSession => Shared.Value.FirstDay == Today.Date;

    /// <summary>Whether the welcome offer was one of this session's popups.</summary>
    public static bool ShowWelcomeOffer
    {
        get => Shared.Value.ShowWelcomeOffer;
        internal set => Shared.Value.ShowWelcomeOffer = value;
    }

    public override string GetDescription() => nameof(InitialPopupsProcess);

    internal static void ForgetLastRun() => (Shared.Value.IsDone, ShowWelcomeOffer) = (false, false);

    protected override void OnExecute()
    {
        CleanUp();
        ForgetLastRun();
        run = new CancellationTokenSource();
        var isFirstSession = FirstTimeLoginHandler.IsFirstTimeLogin();
        Shared.Value.FirstDay = isFirstSession ? Today.Date : null;
        if (isFirstSession)
            FirstTimeLoginHandler.SaveSeenWelcomePopup();
        GreetEachDay(run.Token).Detach("The player was not greeted to the end");
    }

    protected override void OnDispose() => CleanUp();

    protected override void OnCancel() => CleanUp();

    private static IEnumerable<InitialPopupHandlerBase> CreatePopupQueue(bool isFirstSession)
    {
        var offer = new InitialWelcomeOfferHandler();

        // Rewards that the player has won.
        yield return new InitialItemRewardsHandler();
        yield return new InitialCompetitionRewardHandler();
        yield return new InitialAchievementsHandler();

        // News of the day. The introduction of a season is shown between these two.
        if (RemoteConfigData.GetBoolValue("LoginCalendar"))
            yield return new InitialLoginCalendarHandler();
        yield return new InitialNewsHandler(isForFestivals: true);
        yield return new InitialVipEndedHandler();
        yield return offer;
        yield return new InitialRewardCenterHandler();
        yield return new InitialNewsHandler();
        yield return new InitialRegisterEmailHandler(isFirstSession);
    }

    private async Task GreetEachDay(CancellationToken token)
    {
        // Another day may begin while a greeting is still open.
        var greeted = Today.Date;
        if (UnaskedPopups.AreWanted && !IsFirstSession)
            await ShowPopups(token);
        if (token.IsCancellationRequested)
            return;

        AllDone();
        var session = DataModels.Get<UserSession>().CancellationToken;
        while (UnaskedPopups.AreWanted)
        {
            await App.Loop.Until(() => Today.Date > greeted, session);
            greeted = Today.Date;

            // A computer that has slept over midnight is not online at once.
            await Retry.UntilAnswered(new GetNewsRequest(null, isVip: false), session);
            await ShowPopups(session);
            SeasonInfoPopupsHandler.GreetAnew(session).Detach("The player was not told of the season");
        }
    }

    private async Task ShowPopups(CancellationToken token)
    {
        var shown = 0;
        ShowWelcomeOffer = false;
        foreach (var handler in createPopupQueue(IsFirstSession).TakeWhile(_ => !token.IsCancellationRequested).Where(next => shown < MaxShowCount || next.IsOnlyForToday))
        {
            try
            {
                if (await handler.Greet(token))
                    shown++;
            }
            catch (ServiceException)
            {
                // The popup is skipped until the next session. The others are still shown.
            }
            catch (Exception e) when (e is not OperationCanceledException)
            {
                Report.Exception(e);
                break;
            }
        }
    }

    private void AllDone()
    {
        CleanUp();
        Shared.Value.Done?.Invoke(this, EventArgs.Empty);
        Shared.Value.IsDone = true;
        Done();
    }

    private void CleanUp()
    {
        run?.Cancel();
        run?.Dispose();
        run = null;
    }

    private sealed class Outcome
    {
        public EventHandler? Done { get; set; }

        public bool IsDone { get; set; }

        /// <summary>The day on which the player has entered his first room, if that was in this session.</summary>
        public DateTime? FirstDay { get; set; }

        public bool ShowWelcomeOffer { get; set; }
    }
}
