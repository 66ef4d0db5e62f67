using Zephra.Net;
using Zephra.Social;
using Zephra.UI;

namespace Zephra.Account;

/// <summary>Opens and closes the connection to the presence service, and reacts if the service refuses the player.</summary>
public class PresenceEventHandler : IEventHandler<PresenceEvent>
{
    /// <summary>Seconds in which a service tells that it has ended the other sessions, if it does.</summary>
    private const double LongestTakeOver = 2;

    private readonly SinglePopup takeOverQuestion = new();
    private bool isTakingOver;

    /// <summary>Whether the player wants to go on here, and the service could not hear it, since the connection was just being renewed.</summary>
    private bool hasAgreed;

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
                MissedNews.OnFailed();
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

    /// <summary>Refreshes everything that may have changed while the player was not connected.</summary>
    protected virtual void HandlePresenceAuthenticated(PresenceEvent e)
    {
        (isTakingOver, hasAgreed) = (false, false);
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

    /// <summary>Asks the player whether to end his session on the other machine. Until he has answered, the question comes again after each reconnect.</summary>
    protected virtual void HandleLoggedInElsewhere()
    {
        if (hasAgreed)
        {
            GoOnHere();
            return;
        }

        takeOverQuestion.Open(
            GenericPopupBuilder.Create()
                .WithHeader("ZEP_LOGGED_IN_ELSEWHERE_TITLE")
                .WithBody("ZEP_LOGGED_IN_ELSEWHERE", [DataModels.Get<UserSession>().Name])
                .WithAcceptButton("OK", _ => GoOnHere())
                .WithDeclineButton("CANCEL", static _ => LogOutUser())
                .Build(),
            nameof(UIConfig.FixedLayers.Critical),
            PersistentState.PERSISTANT_BUT_CLOSE_ON_LOGOUT);
    }

    protected virtual void HandlePresenceConnect(PresenceEvent e) => ConnectToPresence();

    protected virtual void HandlePresenceDisconnect(PresenceEvent e)
    {
        hasAgreed = false;
        Connection.Disconnect();
    }

    private void GoOnHere()
    {
        EventBus.Instance.Publish(new PresenceEvent(PresenceEventType.TAKING_OVER));
        hasAgreed = !Connection.IsConnected();
        if (!hasAgreed)
            TakeOver().Detach("The player could not go on here");
    }

    /// <summary>Ends the player's other sessions. Not every service answers that, so he is then signed in once more.</summary>
    private async Task TakeOver()
    {
        isTakingOver = true;
        Connection.Send(new PresenceLogOutOtherMessage());
        await App.Loop.RealSeconds(LongestTakeOver, DataModels.Get<UserSession>().CancellationToken);
        if (isTakingOver)
            Connection.Authenticate();
    }

    private static void ConnectToPresence() => Connection.ConnectWith(DataModels.Get<DiscoveryDataModel>().GetEndpoint("PresenceService"));

    /// <summary>Signs the player out but keeps his password stored, because he did not ask to leave.</summary>
    private static void LogOutUser() => EventBus.Instance.Publish(new LogoutEvent(LogoutEventType.LOGOUT_KEEP_CREDENTIALS));

    /// <summary>
    /// Tells the player that his account was opened on another machine, and what to do if that was not him. Stays above the next screen.
    /// </summary>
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

        // The service has refused the token, so it is renewed even if this machine's clock says that it is still valid. Another request may
        // have renewed it already.
        var refused = Connection.GivenToken;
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
