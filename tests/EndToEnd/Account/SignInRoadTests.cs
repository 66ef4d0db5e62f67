/*
 * Tests the ways into the game for remembered players: automatic login, login from the history,
 * and repeated attempts after a failed request. Each test prepares what the session or the login
 * history knows, lets the backend fail or refuse where needed, and publishes the event that starts
 * the sign-in. It then judges the outcome by the steps in Road, by the open popups and by what is
 * still remembered.
 */
using Engine;
using Zephra.Account;
using Zephra.Core;
using Zephra.Startup;

namespace EndToEnd.Account;

/// <summary>Ways in for players whom the backend or the machine knows, also where a service does not answer.</summary>
public sealed class SignInRoadTests : SignInFixture
{
    [Fact]
    public void A_guest_is_remembered_while_the_service_is_out_of_reach_or_someone_mistypes_and_forgotten_when_it_refuses_him()
    {
        SignUp("Berta", isGuest: true);
        // SignUp has emptied the session, so the remembered guest is put in by hand.
        Session.Login = new() { LoginName = "GB|Berta", Password = Password, IsGuest = true };

        // First case, the service doesn't answer: the login screen comes, but the guest stays
        // remembered.
        FailNext("/token");
        Publish(new PreloaderEvent(PreloaderEventType.FINISHED));
        WaitFor("SHOW_LOGIN_SCREEN");
        Assert.Equal(Password, Session.Login?.Password);

        Road.Clear();
        // Second case, a wrong password is typed. It travels in the payload only, so the
        // remembered one has to stay untouched.
        Publish(new LoginEvent(LoginEventType.LOGIN, new LoginPayload { LoginData = new LoginData { LoginName = "GB|Berta", LoginPassword = "typo" } }));
        WaitFor("SHOW_LOGIN_USERNAME");
        Assert.Equal(Password, Session.Login?.Password);

        Road.Clear();
        // Third case, the remembered password itself is wrong. Now the service does answer, and
        // its refusal is what makes the program forget the guest.
        Session.Login!.Password = "wrong";
        Publish(new PreloaderEvent(PreloaderEventType.FINISHED));
        WaitFor("SHOW_LOGIN_SCREEN");
        Assert.Null(Session.Login);
    }

    [Fact]
    public void Who_closes_the_game_while_it_signs_her_in_is_not_told_of_a_failure()
    {
        SignIn("Greta");
        // The fixture doesn't note login events. Without this line LOGIN_FAILED could never stand
        // in Road, and the last check would prove nothing.
        EventBus.Instance.BindToEvent<LoginEvent>(e => Road.Add(e.Type.ToString()));
        Publish(new LoginEvent(LoginEventType.AUTO_LOGIN, new LoginPayload { SessionData = Session }));
        // Lets the login get under way, so that the game closes in the middle of it.
        RunFrames();

        Publish(new AppEvent(AppEventType.APPLICATION_QUIT, ""));
        // What must not happen can't be waited for, so a failure gets half a second to show up.
        Finish(App.Loop.Seconds(0.5f));
        Assert.DoesNotContain("LOGIN_FAILED", Road);
    }

    /// <summary>
    /// Each row names the login step after which requests begin to fail, and the path that fails.
    /// "/token" comes twice, since the token is asked for at different steps.
    /// </summary>
    [Theory]
    [InlineData(LoginEventType.AUTO_LOGIN, "/logins/")]
    [InlineData(LoginEventType.LOGIN_TOKEN_RECEIVED, "/token")]
    [InlineData(LoginEventType.LOGIN_SUCCESSFUL, "/token")]
    [InlineData(LoginEventType.AUTO_LOGIN, "/attributes")]
    public void A_guest_gets_in_at_his_second_attempt_whatever_the_service_did_not_answer_at_the_first(LoginEventType step, string path)
    {
        SignUp("Greta", isGuest: true);
        Session.Login = new() { LoginName = "GB|Greta", Password = Password, IsGuest = true };
        FailAfter(step, path);
        Publish(new PreloaderEvent(PreloaderEventType.FINISHED));
        Finish(App.Loop.Until(() => Popups.Any()));
        Assert.Equal(Password, Session.Login?.Password);

        // Missing attributes lead to a question whose button repeats the request. After the other
        // failures the player is back at the login history, and the program's start is played
        // again.
        if (path == "/attributes")
        {
            Accept("Code: 3577");
        }
        else
        {
            // Expect also clears Road, so the HIDE_SPLASH_SCREEN awaited below belongs to the
            // second attempt.
            Expect("SHOW_SPLASH_SCREEN_WITH_NEWS", "SHOW_LOGIN_HISTORY", "HIDE_SPLASH_SCREEN");
            Publish(new PreloaderEvent(PreloaderEventType.FINISHED));
        }

        WaitFor("HIDE_SPLASH_SCREEN");
        Assert.Contains("presence CONNECT", Road);
    }

    [Fact]
    public void A_player_is_asked_to_try_again_until_the_service_answers_or_he_is_signed_out()
    {
        SignUp("Hanna", isGuest: false);
        FailAfter(LoginEventType.LOGIN, "/attributes");
        Publish(new LoginEvent(LoginEventType.LOGIN, new LoginPayload { LoginData = new LoginData { LoginName = "GB|Hanna", LoginPassword = Password } }));
        Finish(App.Loop.Until(() => Popups.Any()));
        WaitFor("presence AUTHENTICATION_SUCCESS");
        // A request still running could renew the token after it is made to expire below, and the
        // next question would then reach the service.
        WaitForQuiet();

        // His access has run out, so the question does not even leave the machine. That is no reason for a second avatar.
        Session.Token!.ExpiresAt = default;
        FailNext("/token");
        Road.Clear();
        Accept("Code: 3577");
        // Accept has let the first popup go, so this one is the question asked again. Road is
        // still empty, as the failed repeat took the player nowhere.
        Finish(App.Loop.Until(() => Popups.Any()));
        Assert.Empty(Road);

        // He is signed out while the question is still open. The loading screen has to end hidden,
        // and answering the old question afterwards must bring no new one.
        Publish(new LogoutEvent(LogoutEventType.LOGOUT_KEEP_CREDENTIALS));
        Assert.Equal("HIDE_SPLASH_SCREEN", Road.Last(step => step.Contains("SPLASH_SCREEN")));
        Assert.Contains("SHOW_LOGIN_HISTORY", Road);
        Accept("Code: 3577");
        Assert.Empty(Popups);
    }

    [Fact]
    public void Whom_this_machine_remembers_comes_in_also_without_a_session()
    {
        SignIn("Ingrid");
        // Takes away session and token, so that the start has only what the machine has stored.
        Session.Reset();
        Session.Token = null;
        Road.Clear();
        Publish(new PreloaderEvent(PreloaderEventType.FINISHED));
        WaitFor("presence AUTHENTICATION_SUCCESS");
        Assert.Equal("Ingrid", Session.Profile?.Name);
    }

    [Fact]
    public void Who_has_to_type_his_password_sees_no_loading_screen_before_that()
    {
        SignIn("Karla");
        // Unlike LOGOUT_KEEP_CREDENTIALS below, this logout leaves an entry in the history that
        // needs its password typed.
        Publish(new LogoutEvent(LogoutEventType.LOGOUT));
        Road.Clear();
        Publish(new LoginEvent(LoginEventType.LOGIN_WITH_HISTORY_DATA, new LoginPayload { HistoryData = DataModels.Get<LoginHistoryDataModel>().AllPreviousLogins.Single() }));
        WaitFor("SHOW_LOGIN_PASSWORD");
        Assert.DoesNotContain("SHOW_SPLASH_SCREEN_WITH_NEWS", Road);
    }

    [Fact]
    public void Who_has_chosen_a_new_password_elsewhere_is_asked_for_it_and_not_told_of_a_mistake()
    {
        SignIn("Lotta");
        Publish(new LogoutEvent(LogoutEventType.LOGOUT_KEEP_CREDENTIALS));
        Road.Clear();
        // Spoils both stored ways in: the password no longer fits, and without a refresh token
        // there is nothing to fall back on. The player must get the password screen and no popup.
        var lotta = DataModels.Get<LoginHistoryDataModel>().AllPreviousLogins.Single();
        (lotta.Password, lotta.RefreshToken) = ("the former 1", null);
        Publish(new LoginEvent(LoginEventType.LOGIN_WITH_HISTORY_DATA, new LoginPayload { HistoryData = lotta }));
        WaitFor("SHOW_LOGIN_PASSWORD");
        Assert.Empty(Popups);
    }

    [Fact]
    public void A_guest_who_was_locked_out_comes_in_again_once_he_is_free()
    {
        SignIn("Jonas", isGuest: true);
        // Read before the logout, while the session still holds the profile.
        var (id, jonas) = (Session.Profile!.Id!, DataModels.Get<LoginHistoryDataModel>().AllPreviousLogins.Single());
        Publish(new LogoutEvent(LogoutEventType.LOGOUT_KEEP_CREDENTIALS));
        Backend.Control.Sanction(id, "lockpermanent", TimeSpan.FromDays(1));
        Road.Clear();
        Publish(new LoginEvent(LoginEventType.LOGIN_WITH_HISTORY_DATA, new LoginPayload { HistoryData = jonas }));
        WaitFor("SHOW_LOGIN_SCREEN");
        RunFrames(2);

        // A duration of zero lifts the lock. The same history entry is used again, so it must have
        // survived the refused attempt.
        Backend.Control.Sanction(id, "lockpermanent", TimeSpan.Zero);
        Publish(new LoginEvent(LoginEventType.LOGIN_WITH_HISTORY_DATA, new LoginPayload { HistoryData = jonas }));
        WaitFor("presence AUTHENTICATION_SUCCESS");
    }
}
