using Zephra.Account;
using Zephra.Analytics;
using Zephra.Net;
using Zephra.UI;

namespace Zephra.Startup;

public class AppEventHandler : IEventHandler<AppEvent>
{
    public void Execute(AppEvent e)
    {
        switch (e.Type)
        {
            case AppEventType.GAME_NEEDS_UPDATE:
                HandleAppNeedsUpdate(e);
                break;
            case AppEventType.GAME_UNDER_MAINTENANCE:
                HandleAppUnderMaintenance(e);
                break;
            case AppEventType.APPLICATION_QUIT:
                HandleApplicationQuit(e);
                break;
            case AppEventType.APPLICATION_FOCUS:
                HandleApplicationFocus(e);
                break;
        }
    }

    /// <summary>Renews the player's login and connection when he comes back to the game, since both may have expired meanwhile.</summary>
    protected virtual void HandleApplicationFocus(AppEvent e)
    {
        if (e.ApplicationFocus)
            RenewSession().Detach("The player's access could not be renewed");
    }

    protected virtual void HandleAppUnderMaintenance(AppEvent e) => GenericPopupBuilder.Create()
        .WithHeader("ZEP_MAINTAINENCE_HEADER")
        .WithBody(e.ReasonForMaintenance ?? "")
        .WithAcceptButton("OK")
        .Build()
        .Open("Front", PersistentState.NOT_PERSISTANT, CancellationToken.None)
        .Detach("The player was not told of the maintenance");

    /// <summary>Does nothing: only the game knows where its newest version is.</summary>
    protected virtual void HandleAppNeedsUpdate(AppEvent e)
    {
    }

    protected virtual void HandleApplicationQuit(AppEvent e)
    {
        EventBus.Instance.Publish(new AnalyticsEvent(AnalyticsEventType.SEND_SESSION_QUIT));
        EventBus.Instance.Publish(new PresenceEvent(PresenceEventType.DISCONNECT));
        DataModels.GetIfExist<UserSession>()?.ClearIsLoggedIn();
        foreach (var connection in MultiplayerConnections.Instance.GetAll())
            connection.Dispose();
    }

    private static async Task RenewSession()
    {
        var session = DataModels.Get<UserSession>();
        if (!session.IsLoggedIn() || !session.HasProfile())
            return;

        // If the service does not answer, the player stays signed in. His login is renewed when the connection is back.
        var isIn = await Services.LoginService.RenewAuthenticationIfExpired(CancellationToken.None) || !Services.LoginService.HasRefusedPlayer;
        if (session.IsLoggedIn())
            EventBus.Instance.Publish(isIn ? new PresenceEvent(PresenceEventType.RECONNECT) : new LogoutEvent(LogoutEventType.LOGOUT_KEEP_CREDENTIALS));
    }
}
