using Vyx2.Core;

namespace Vyx2.Rooms;

/// <summary>Greets a returning player in his first room with a popup, and with a few more while he plays. A new player is left in peace.</summary>
/// <param name="createPopupQueue">The popups in their order; it is told whether this is the player's first session.</param>
public sealed class InitialPopupsProcess(Func<bool, IEnumerable<InitialPopupHandlerBase>> createPopupQueue) : ProcessEnqueueable
{
    private const int MaxShowCount = 4;

    private static readonly StaticState<Outcome> Shared = new(() => new Outcome());

    private CancellationTokenSource? run;

    public InitialPopupsProcess()
        : this(CreatePopupQueue)
    {
    }

    /// <summary>Raised just before <see cref="IsDone"/> is set, and never for a player who has logged out before the end.</summary>
    public static event EventHandler? InitialPopupDoneEvent
    {
        add => Shared.Value.Done += value;
        remove => Shared.Value.Done -= value;
    }

    public static new bool IsDone => Shared.Value.IsDone;

    /// <summary>The player has been in no room before this session.</summary>
    public static bool IsFirstSession => Shared.Value.IsFirstSession;

    /// <summary>The welcome offer is among this session's popups.</summary>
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

        // What the player has won.
        yield return new InitialItemRewardsHandler();
        yield return new InitialCompetitionRewardHandler();
        yield return new InitialAchievementsHandler();

        // What is new today. The opening of a story comes between the two.
        if (RemoteConfigData.GetBoolValue("LoginCalendar"))
            yield return new InitialLoginCalendarHandler();
        yield return new InitialNewsHandler(isForFestivals: true);

        // All others leave him time to play in between.
        yield return new InitialVipEndedHandler();
        yield return offer;
        yield return new InitialRewardCenterHandler();
        yield return new InitialNewsHandler();
        yield return new InitialRegisterEmailHandler(isFirstSession);
    }

    private async Task ShowPopups(IEnumerable<InitialPopupHandlerBase> handlers, CancellationToken token)
    {
        var shown = 0;
        foreach (var handler in handlers.TakeWhile(_ => shown < MaxShowCount && !token.IsCancellationRequested))
        {
            try
            {
                if (await handler.Greet(token))
                    shown++;
            }
            catch (ServiceException)
            {
                // It comes another time, and keeps no other popup from the player.
            }
            catch (Exception e) when (e is not OperationCanceledException)
            {
                Report.Exception(e);
                break;
            }
        }

        if (!token.IsCancellationRequested)
            AllDone();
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
