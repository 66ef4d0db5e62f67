/*
 * Follows guests from their creation to their return, with the login history as the place where
 * their passwords have to survive. The tests publish login events as the screens would, and break
 * single steps through Backend.Control or by clearing stored secrets. Login names join the country
 * of the culture and the user name, so Frida with da-DK becomes DK|Frida.
 */
using Engine;
using Vyx2.Avatars;
using Zephra.Account;
using Zephra.Assets;
using Zephra.Core;
using Zephra.UI;

namespace EndToEnd.Account;

/// <summary>Guests have no password of their own, so only the machine can bring them back.</summary>
public sealed class NewGuestTests : SignInFixture
{
    [Fact]
    public void A_new_guest_comes_in_with_a_password_that_only_this_machine_knows()
    {
        // The refused upload halts the entry at a prompt, which is the moment at which the new
        // login is examined.
        Backend.Control.FailOnce("/avatars", 400);
        PlainPreview.Show(VyxAvatarModel.Active);
        Publish(new LoginEvent(LoginEventType.CREATE_LOGIN, new LoginPayload { CreateLoginPayload = new CreateLoginPayload { Username = "Frida", Culture = "da-DK" } }));
        Finish(App.Loop.Until(() => Popups.Any()));

        Assert.Equal(("DK|Frida", true), (Session.Login!.LoginName, Session.Profile!.IsGuest()));
        // The generated password is "pass" and 32 lower-case hexadecimal digits.
        Assert.Matches("^pass[0-9a-f]{32}$", Session.Login.Password);
        Expect("SHOW_FIRST_TIME_LOADING_SCREEN", "5 %");

        // A scene that does not exist must lead to the error scene.
        Publish(new SceneEvent(SceneEventType.CHANGE_SCENE, "Atlantis"));
        WaitFor("scene Error");
    }

    /// <summary>The game and the backend each have a list of the countries.</summary>
    [Fact]
    public void A_new_guest_can_come_from_every_country_that_players_can_choose() =>
        Assert.All(CountryModel.Countries, country => SignUp("Hanna", isGuest: true, country.Culture));

    [Fact]
    public void A_new_guest_who_cannot_be_made_does_not_cost_the_earlier_one_his_password()
    {
        SignIn("Hanna", isGuest: true);
        Publish(new LogoutEvent(LogoutEventType.LOGOUT_KEEP_CREDENTIALS));

        // The name is taken, so this creation fails and the game asks for another one.
        Publish(new LoginEvent(LoginEventType.CREATE_LOGIN, new LoginPayload { CreateLoginPayload = new() { Username = "Hanna", Culture = "en-GB" } }));
        WaitFor("SHOW_CREATE_USERNAME");

        // Both the session and the history must still hold the earlier password; Single also shows
        // that the failed try added no entry.
        Assert.Equal((Password, Password), (Session.Login?.Password, DataModels.Get<LoginHistoryDataModel>().AllPreviousLogins.Single().Password));
    }

    [Fact]
    public void A_new_guest_whose_making_was_not_answered_is_found_by_the_next_try()
    {
        var wish = new LoginPayload { CreateLoginPayload = new() { Username = "Hanna", Culture = "en-GB" } };
        // The backend makes the login, but the game does not hear of it. It must keep the login
        // name nevertheless, as the next try finds the guest by it.
        Backend.Control.LoseAnswers("edgelogins");
        Publish(new LoginEvent(LoginEventType.CREATE_LOGIN, wish));
        WaitFor("SHOW_CREATE_USERNAME");
        Assert.Equal("GB|Hanna", Session.Login?.LoginName);

        Publish(new LoginEvent(LoginEventType.CREATE_LOGIN, wish));

        Finish(App.Loop.Until(() => Session.IsLoggedIn()));
        Assert.Equal("Hanna", Session.Profile?.Name);
    }

    [Fact]
    public void A_guest_whose_secrets_were_lost_comes_in_where_the_backend_is_his_own_and_is_told_so_elsewhere()
    {
        SignIn("Berta", isGuest: true);
        Publish(new LogoutEvent(LogoutEventType.LOGOUT_KEEP_CREDENTIALS));
        // This is the history's own entry and not a copy, as the check with Same shows, so
        // clearing its secrets clears them in the history.
        var berta = DataModels.Get<LoginHistoryDataModel>().AllPreviousLogins.Single();
        (berta.Password, berta.RefreshToken) = (null, null);
        var lockedOut = "";
        EventBus.Instance.BindToEvent<GuestLockedOutEvent>(e => lockedOut = e.Name);

        Publish(new LoginEvent(LoginEventType.LOGIN_WITH_HISTORY_DATA, new LoginPayload { HistoryData = berta }));
        Finish(App.Loop.Until(() => lockedOut == "Berta"));
        // Being locked out must not remove the guest from the history, or he could not be let in
        // later.
        Assert.Same(berta, DataModels.Get<LoginHistoryDataModel>().AllPreviousLogins.Single());

        Road.Clear();
        // With this hook set, the game can have the backend give the guest a new password, and the
        // same login that failed before succeeds.
        GuestKeys.Replace = Backend.ReplaceGuestPassword;
        Publish(new LoginEvent(LoginEventType.LOGIN_WITH_HISTORY_DATA, new LoginPayload { HistoryData = berta }));
        WaitFor("presence AUTHENTICATION_SUCCESS");
        Assert.True(GuestPassword.Is(DataModels.Get<LoginHistoryDataModel>().AllPreviousLogins.Single().Password));

        SignUp("Carla", isGuest: false);
        // Replacing works for guests alone: a registered player's password must be refused.
        Assert.False(Backend.ReplaceGuestPassword("GB|Carla", "stolen"));
    }
}
