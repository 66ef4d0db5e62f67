/*
 * Takes one registered player through losing and replacing his password. His address is entered
 * and confirmed by mail first, because the reset finds an avatar by that address. He then logs
 * out, asks for the reset from the password screen, and ConfirmMail, called with a second
 * argument, sets the new password.
 */
using System.Net;
using Engine;
using Engine.Input;

namespace Plays.Account;

public sealed class PasswordResetPlays : AccountPlays
{
    [Fact]
    public void A_forgotten_password_is_replaced_through_a_mail()
    {
        var ben = Town.Registered("Benny").ExpectsErrors("ResetPasswordRequest", "GetTokenRequest");
        OpensAccount(ben).Clicks("Add an e-mail address").Sees("What is your e-mail").Types("ben@example.org").Clicks("Send").Clicks("OK");
        ConfirmMail("ben@example.org");
        OpensOptions(ben).Clicks("Log out").Clicks("Yes").Sees("Hello again!").Clicks("login");

        ben.Clicks("I forgot my password").Sees("For a new password").Waits(0.3).ClicksAt(20, 360).Clicks("I forgot my password");
        Shows(ben.Sees("For a new password"), "reset").Types("other@example.org", into: "Email").Clicks("Send");
        Shows(ben.Sees("We can't find an avatar"), "reset-no-match");
        // The browser is taken away for one click on Help, so the address has to reach him by the
        // clipboard.
        SetBrowser(false);
        Shows(ben.Clicks("Help").Sees("No browser has opened"), "page-not-opened").Clicks("Copy address").DoesNotSee("No browser has opened");
        Assert.Contains("/hc/", ben.Ask(() => App.Platform.ClipboardText));
        SetBrowser(true);
        ben.Clicks("Help").Clicks("OK");
        Assert.Contains("/hc/", Assert.Single(ben.OpenedPages));
        ben.Types("ben@example.org", into: "Email").Presses(Key.Enter).Sees("You have an hour").Clicks("OK").Sees("What is your password?");

        // From here badger7 counts. The next line shows that otter42 is refused before badger7
        // lets him in.
        Assert.Equal(HttpStatusCode.OK, ConfirmMail("ben@example.org", "badger7"));
        ben.Types(Player.Password).Presses(Key.Enter).Sees("not the right password").Clicks("OK").GivesPassword("badger7").StandsIn();
        Assert.DoesNotContain(ben.Log, line => line.Contains("token="));

        void SetBrowser(bool isThere) => ben.Ask(() => ((HeadlessPlatform)App.Platform).HasBrowser = isThere);
    }
}
