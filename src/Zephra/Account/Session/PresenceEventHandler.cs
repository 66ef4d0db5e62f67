using Zephra.Net;
using Zephra.Social;
using Zephra.UI;

namespace Zephra.Account;

/// <summary>Decides when the player is connected to the presence service, and what its refusals mean for his session.</summary>
public class PresenceEventHandler : IEventHandler<PresenceEvent>
{
    private readonly SinglePopup takeOverQuestion = new();

    private static PresenceConnection Connection => PresenceConnection.Instance;

    public void Execute(PresenceEvent e)
    {
        switch (e.Type)
        {
            case PresenceEventType.CONNECT:
                HandlePresenceConnect(e);
                break;
            case PresenceEventType.RECONNECT:
                HandlePresenceReconnect(e);
                break;
            case PresenceEventType.DISCONNECT:
                HandlePresenceDisconnect(e);
                break;
            case PresenceEventType.CONNECTED:
                HandlePresenceConnected(e);
                break;
            case PresenceEventType.DISCONNECTED:
                HandleDisconnected(e.Payload);
                break;
            case PresenceEventType.AUTHENTICATION_FAILED:
                HandleAuthenticationFailed(e.Payload);
                break;
            case PresenceEventType.AUTHENTICATION_SUCCESS:
                HandlePresenceAuthenticated(e);
                break;
            case PresenceEventType.NOT_REACHED:
                MissedNews.OnFailed();
                break;
        }
    }

    protected virtual void HandlePresenceReconnect(PresenceEvent e) => Reconnect().Detach("The connection to the presence service was not renewed");

    protected virtual void HandlePresenceConnected(PresenceEvent e)
    {
    }

    /// <summary>While the player was not connected he missed what would have changed all this.</summary>
    protected virtual void HandlePresenceAuthenticated(PresenceEvent e)
    {
        takeOverQuestion.Close();
        if (DataModels.Get<UserSession>().Profile is { } profile)
            profile.Sanction = ProfileManager.ProfileSanction.Undefined;
        EventBus.Instance.Publish(new RelationshipEvent(RelationshipEventType.REFRESH_ALL_RELATIONSHIPS));
        MissedNews.OnConnected();
    }

    protected virtual void HandleDisconnected(IPresenceEventPayload? payload)
    {
        if (payload is not PresenceDisconnectedPayload end)
            return;

        if (!end.ShouldReconnect)
        {
            LogOutUser();
            if (end.Reason == PresenceErrorReason.LoggedInElsewhere)
                TellOfOtherSignIn();
        }
        else if (Connection.CanConnect)
            ConnectToPresence();
    }

    protected virtual void HandleAuthenticationFailed(IPresenceEventPayload? payload)
    {
        switch ((payload as PresenceAuthenticationFailedPayload)?.ErrorCode)
        {
            case PresenceErrorReason.TokenExpired:
                HandleTokenExpired();
                break;
            case PresenceErrorReason.LoggedInElsewhere:
                HandleLoggedInElsewhere();
                break;
        }
    }

    protected virtual void HandleTokenExpired() => RenewToken().Detach("The player's access could not be renewed for the presence service");

    /// <summary>The player decides on which machine he goes on. Each renewed connection asks anew.</summary>
    protected virtual void HandleLoggedInElsewhere() => takeOverQuestion.Open(
        GenericPopupBuilder.Create()
            .WithHeader("ZEP_LOGGED_IN_ELSEWHERE_TITLE")
            .WithBody("ZEP_LOGGED_IN_ELSEWHERE")
            .WithAcceptButton("OK", static _ => Connection.Send(new PresenceLogOutOtherMessage()))
            .WithDeclineButton("CANCEL", static _ => LogOutUser())
            .Build(),
        nameof(UIConfig.FixedLayers.Critical),
        PersistentState.PERSISTANT_BUT_CLOSE_ON_LOGOUT);

    protected virtual void HandlePresenceConnect(PresenceEvent e) => ConnectToPresence();

    protected virtual void HandlePresenceDisconnect(PresenceEvent e) => Connection.Disconnect();

    private static void ConnectToPresence() => Connection.ConnectWith(DataModels.Get<DiscoveryDataModel>().GetEndpoint("PresenceService"));

    /// <summary>He did not ask to leave, and comes back without his password.</summary>
    private static void LogOutUser() => EventBus.Instance.Publish(new LogoutEvent(LogoutEventType.LOGOUT_KEEP_CREDENTIALS));

    /// <summary>It may have been somebody else, so he also reads what to do then. It stays above the screen that opens next.</summary>
    private static void TellOfOtherSignIn() => GenericPopupBuilder.Create()
        .WithHeader("ZEP_PUSHED_OUT_TITLE")
        .WithBody(DataModels.Get<UserSession>().Login is { IsGuest: true } ? "ZEP_PUSHED_OUT_GUEST" : "ZEP_PUSHED_OUT")
        .WithAcceptButton("OK")
        .Build()
        .Open(nameof(UIConfig.FixedLayers.Critical), PersistentState.PERSISTANT, CancellationToken.None)
        .Detach("The player was not told why he is out");

    private static async Task Reconnect()
    {
        if (Connection.IsConnected() && await Connection.TestConnection())
            return;

        if (Connection.CanConnect)
            ConnectToPresence();
    }

    private static async Task RenewToken()
    {
        var session = DataModels.Get<UserSession>();
        if (!session.IsLoggedIn() || !session.HasProfile())
            return;

        // The service's word counts, whatever this machine's clock says.
        var refused = session.AccessToken!;
        session.DistrustToken(refused);
        var isRenewed = await session.RenewAccess(CancellationToken.None);
        if (!session.IsLoggedIn())
            return;

        if (!isRenewed && Services.LoginService.HasRefusedPlayer)
            LogOutUser();
        else if (!isRenewed)
            ConnectToPresence();
        else if (session.AccessToken != refused && Connection.IsConnected())
            Connection.Authenticate();
        else
            EventBus.Instance.Publish(new PresenceEvent(PresenceEventType.RECONNECT));
    }
}
