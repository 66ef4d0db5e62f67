/*
 * Shows the season introductions once the login has succeeded and the season list has finished
 * loading, in whichever order that happens. The constructor already listens for the login, so one
 * that comes before OnExecute still counts. Each of the two callbacks sets its flag, and the later
 * one starts ShowPopups.
 */
using Vyx2.Quests;
using Zephra.Account;

namespace Vyx2.Rooms;

/// <summary>Shows all season introductions that apply. The limit for other popups does not count here.</summary>
public sealed class InitialMandatoryPopupsProcess : ProcessEnqueueable
{
    private readonly SeasonInfoPopupsHandler seasons = new();
    private readonly IEventBus eventBus = ServiceLocator.GetInstance<IEventBus>();
    private readonly CancellationTokenSource end = new();
    private bool handlersReady;
    private bool loginReady;

    public InitialMandatoryPopupsProcess() => eventBus.BindToEvent<LoginEvent>(LoginReady);

    public override string GetDescription() => nameof(InitialMandatoryPopupsProcess);

    protected override void OnExecute() => seasons.WhenReady(HandlersReady);

    protected override void OnDispose() => CleanUp();

    private void LoginReady(LoginEvent e)
    {
        // Without the test of loginReady, a repeated login event would start the popups again.
        if (e.Type != LoginEventType.LOGIN_SUCCESSFUL || loginReady)
            return;

        loginReady = true;
        BeginWhenReady();
    }

    private void HandlersReady()
    {
        handlersReady = true;
        BeginWhenReady();
    }

    private void BeginWhenReady()
    {
        if (loginReady && handlersReady)
            ShowPopups(end.Token).Detach("The player was not told of the season");
    }

    private async Task ShowPopups(CancellationToken token)
    {
        try
        {
            // Who is new gets to know the host first, and a part of the town.
            if (InitialPopupsProcess.IsFirstSession)
                await App.Loop.Until(static () => TourGuide.Current is not null, token);
            await seasons.Greet(token);
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            Report.Exception(e);
        }

        // Also reached after a reported error, so the process still ends. A cancellation skips
        // both calls.
        CleanUp();
        Done();
    }

    private void CleanUp()
    {
        // This can run twice, at the normal end and on disposal. The source is only cancelled,
        // since Cancel would throw on a disposed one.
        end.Cancel();
        seasons.Clean();
        eventBus.UnbindFromEvent<LoginEvent>(LoginReady);
    }
}
