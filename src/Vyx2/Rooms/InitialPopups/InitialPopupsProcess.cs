using Vyx2.Core;
using Zephra.Account;
using Zephra.Net;

namespace Vyx2.Rooms;

/// <summary>
/// Shows popups such as rewards and news to a returning player, beginning in his first room. New players see none in their first session.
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

    /// <summary>Whether this is the first session in which the player has entered a room.</summary>
    public static bool IsFirstSession => Shared.Value.IsFirstSession;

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
        var isFirstSession = Shared.Value.IsFirstSession = FirstTimeLoginHandler.IsFirstTimeLogin();
        if (isFirstSession)
            FirstTimeLoginHandler.SaveSeenWelcomePopup();

        if (isFirstSession || !UnaskedPopups.AreWanted)
            AllDone();
        else
            ShowPopups(createPopupQueue(isFirstSession), run.Token).Detach("The player was not greeted to the end");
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

    private async Task ShowPopups(IEnumerable<InitialPopupHandlerBase> handlers, CancellationToken token)
    {
        var (firstDay, shown) = (Today.Date, 0);
        foreach (var handler in handlers.TakeWhile(_ => !token.IsCancellationRequested).Where(next => shown < MaxShowCount || next.IsOnlyForToday))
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

        if (token.IsCancellationRequested)
            return;

        AllDone();
        GreetOnNewDays(firstDay, DataModels.Get<UserSession>().CancellationToken).Detach("A player who stayed in the game was not told of a festival");
    }

    /// <summary>Announces festivals that begin while the player is in the game.</summary>
    /// <param name="greeted">The last day whose festivals were announced. A later day may have begun while a greeting was still open.</param>
    /// <param name="session">Cancelled when the player logs out.</param>
    private static async Task GreetOnNewDays(DateTime greeted, CancellationToken session)
    {
        while (true)
        {
            await App.Loop.Until(() => Today.Date > greeted, session);
            greeted = Today.Date;
            await Retry.UntilAnswered(() => TryAnnounceFestivals(session), session);
        }
    }

    /// <summary>Gives false if the backend does not answer. That is likely on a computer that has slept over midnight, until it is online again.</summary>
    private static async Task<bool> TryAnnounceFestivals(CancellationToken session)
    {
        try
        {
            await new InitialNewsHandler(isForFestivals: true).Greet(session);
            return true;
        }
        catch (ServiceException)
        {
            return false;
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

        public bool IsFirstSession { get; set; }

        public bool ShowWelcomeOffer { get; set; }
    }
}
