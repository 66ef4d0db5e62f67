/*
 * Separates the events that end a session from those that it must outlive: failed renewals,
 * expired access, another machine taking over, and the player's own logout. The tests change the
 * token in the session or at the backend, then watch Road for how the presence line and the login
 * screens respond. Waiting for quiet first keeps requests left over from signing in from using up
 * a planned failure or a changed token.
 */
using LocalBackend.Tests.Net;
using Vyx2.Account;
using Zephra.Account;
using Zephra.Core;
using Zephra.Net;
using Zephra.Startup;

namespace EndToEnd.Account;

/// <summary>What signs a player out, and what must not.</summary>
public sealed class SessionEndTests : SignInFixture
{
    [Fact]
    public void Whoever_comes_back_to_his_window_before_the_line_does_stays_signed_in()
    {
        SignIn("Clara");
        WaitForQuiet();
        Session.Token!.ExpiresAt = DateTime.MinValue;
        // The renewal fails once for want of an answer, which says nothing about the player's
        // rights, so he stays signed in.
        FailNext("/token");

        Publish(new AppEvent(AppEventType.APPLICATION_FOCUS, focus: true));
        WaitForQuiet();
        Assert.True(Session.IsLoggedIn());

        (Session.Token.ExpiresAt, Session.Token.RefreshToken) = (DateTime.MinValue, "revoked");
        // This time the backend itself turns the refresh token down, and that does end the
        // session.
        Publish(new AppEvent(AppEventType.APPLICATION_FOCUS, focus: true));
        WaitFor("SHOW_LOGIN_OR_HISTORY");
    }

    [Fact]
    public void A_player_whose_access_has_run_out_while_he_was_away_stays_in_touch()
    {
        SignIn("Frida");

        WaitForQuiet();
        Road.Clear();
        // Expiring comes before dropping the sockets, so the line reconnects with access that is
        // no longer valid, is refused once, and gets in after a renewal.
        Backend.Control.ExpireTokens(Session.Profile!.Id!);
        Backend.Control.DropSockets(Session.Profile.Id!);
        WaitFor("presence AUTHENTICATION_FAILED");
        WaitFor("presence AUTHENTICATION_SUCCESS");
        Assert.True(Session.IsLoggedIn());

        // Another request renews his access while the presence service still looks at the old one.
        WaitForQuiet();
        Road.Clear();
        var renewed = Session.Token;
        Session.Token = new TokenInfo { AccessToken = "old", ExpiresAt = DateTime.MaxValue };
        // Puts the good token back once the line is connected, so that the refused token and the
        // session's token differ.
        EventBus.Instance.BindToEvent<PresenceEvent>(e => Session.Token = e.Type == PresenceEventType.CONNECTED ? renewed : Session.Token);
        Publish(new PresenceEvent(PresenceEventType.CONNECT));
        WaitFor("presence AUTHENTICATION_FAILED");
        WaitFor("presence AUTHENTICATION_SUCCESS");
        // The session's token was already newer than the refused one, so it had to be used as it
        // was and not renewed again.
        Assert.Same(renewed, Session.Token);
    }

    [Fact]
    public void A_player_who_goes_on_at_another_machine_leaves_this_one_until_he_takes_over_again()
    {
        SignIn("Karla");
        var presence = "http://" + DataModels.Get<DiscoveryDataModel>().GetEndpoint("PresenceService");
        // Plays the second machine with a bare socket, signed in as the same player under another
        // session id.
        var other = Finish(GameSocket.Open($"{presence}/{Finish(new GetPresenceServerRequest(presence).TrySend(default))}"));
        Finish(other.Send("10", new { messageContent = new { username = Session.Profile!.Id, access_token = Session.Token!.AccessToken, sessionId = "other" } }));
        // He is still connected here, so the second machine is refused until it sends "44" to take
        // over.
        Assert.False(other.Expect("11").Value<bool>("success"));
        Road.Clear();
        Finish(other.Send("44"));
        Assert.True(other.Expect("11").Value<bool>("success"));
        WaitFor("SHOW_LOGIN_HISTORY");
        Assert.Equal((false, Password), (Session.IsLoggedIn(), Session.Login?.Password));
        // The line must stay down, or the two machines would keep throwing each other out.
        Assert.False(PresenceConnection.Instance.CanConnect);

        Road.Clear();
        // Asking to reconnect has no effect while connecting is barred; the single CONNECTED below
        // shows that just the preloader opened the line, and that accepting the prompt took over
        // on that same connection.
        Publish(new PresenceEvent(PresenceEventType.RECONNECT));
        Publish(new PreloaderEvent(PreloaderEventType.FINISHED));
        WaitFor("presence AUTHENTICATION_FAILED");
        Accept("ZEP_LOGGED_IN_ELSEWHERE");
        WaitFor("presence AUTHENTICATION_SUCCESS");
        Assert.Single(Road, "presence CONNECTED");
        // The machine that lost is told not to come back by itself.
        Assert.False(other.Expect("12").Value<bool>("reconnect"));
        Finish(other.DisposeAsync().AsTask());
    }

    [Fact]
    public void A_player_is_asked_before_he_logs_out_for_good_and_a_guest_once_he_has_answered_the_other_question()
    {
        SignIn("Dora");
        Publish(new LogoutEvent(LogoutEventType.PROMPT_LOGOUT_CONFIRMATION));
        Accept("VYX2_LOGOUT_TEXT");
        Assert.Equal((false, true), (Session.IsLoggedIn(), Session.Login is null));
        // Logging out for good also removes the passwords from the history, unlike a logout that
        // keeps the credentials.
        Assert.All(DataModels.Get<LoginHistoryDataModel>().AllPreviousLogins, login => Assert.Null(login.Password));

        SignIn("Emma", isGuest: true);
        var offers = 0;
        EventBus.Instance.BindToEvent<RegistrationEvent>(_ => offers++);
        // A guest is offered registration first. Asking twice repeats the offer and must not open
        // the logout question yet.
        Publish(new VYX2UserEvent(VYX2UserEventType.REQUEST_LOGOUT));
        Publish(new VYX2UserEvent(VYX2UserEventType.REQUEST_LOGOUT));
        Assert.Equal((2, 0), (offers, Popups.Count()));
        // Cancelling the registration brings up the logout question, and declining that one is
        // what logs him out.
        Controllers.Get<RegistrationFlowController>().OnCancelled();
        Decline("VYX2_LOGOUT_GUEST_TEXT");
        Assert.Empty(Popups);
        Assert.False(Session.IsLoggedIn());
    }
}
