/*
 * Plays the deletion of an account from the warning to the way back, on one machine and on two.
 * AsksToDelete leads up to the last question, and each test goes on from there. The errors that
 * the backend's refusals cause have to be announced with ExpectsErrors, before the steps that
 * bring them about.
 */
using Engine.Input;
using Zephra.Account;
using Zephra.Core;

namespace Plays.Account;

public sealed class DeletionPlays : AccountPlays
{
    [Fact]
    public void A_player_becomes_a_member_thinks_twice_and_deletes_her_account()
    {
        var cleo = Town.Registered("Cleo").ExpectsErrors("DeleteLoginProfileRequest", "GetTokenRequest", "RefreshTokenRequest", "RenewAuthentication");
        Shows(OpensAccount(cleo).Sees("With us since").Clicks("More").Sees("Delete account"), "account-more").Clicks("Delete account");
        // Enter and Escape must not answer the question: its "Yes, delete it" is still there to be
        // clicked in the next step.
        Shows(cleo.Sees("you lose your avatar"), "delete-warning").Clicks("Delete account").Sees("really want").Presses(Key.Enter).Presses(Key.Escape);
        cleo.Shows("delete-question").Clicks("Yes, delete it");
        Shows(cleo.Types("guessed1", into: "Password").Presses(Key.Enter).Sees("not your password"), "delete-password");
        // The next matching request fails with 400, so even the right password deletes nothing
        // this time, and the account can be opened again below.
        Town.Backend.FailOnce("edgelogins", 400);
        // Control and A select the wrong password, so that typing replaces it.
        cleo.Presses(Key.A, KeyModifiers.Control).Types(Player.Password).Presses(Key.Enter).Sees("Something went wrong").Clicks("OK");

        Shows(OpensAccount(cleo).Clicks("My VIP").Sees("extra clothes, gifts and diamonds"), "vip-offer").Presses(Key.Escape).DoesNotSee("extra clothes, gifts and diamonds");
        // "VIP-" has 4 characters and brings up the hint about 9; typing on makes it
        // "VIP-WEEK-2026", which has 13.
        cleo.Clicks("Settings").Clicks("Use a code").Types("VIP-", into: "Your code").Sees("at least 9").Types("WEEK-2026").Clicks("Get my gift").Finds(() => DataModels.Get<UserSession>().Profile!.IsMember).Waits(1);
        Shows(OpensAccount(cleo).Clicks("My VIP").Sees("You are a VIP until"), "vip-until").Clicks("Go to the shop").Sees("1 month").Clicks("Close").DoesNotSee("1 month");

        // A member is asked with the days that she would lose, and "Keep it" leaves the account as
        // it was: the same steps work again below.
        Shows(AsksToDelete(cleo).Sees("Days left: 6"), "delete-member").Clicks("Keep it").DoesNotSee("Days left");

        // What the game still sends at the logout is refused, or not sent at all, for the account is gone.
        cleo.ExpectsErrors("invalidToken", "session-end-event");
        Shows(AsksToDelete(cleo).Clicks("Delete anyway").Types(Player.Password, into: "Password").Presses(Key.Enter).Sees("In 90 days"), "deleted").Clicks("OK");
        cleo.Sees("Hello again!").Clicks("login").Types(Player.Password, into: "password").Presses(Key.Enter);
        Shows(cleo.Sees("This account was deleted"), "deleted-notice").Clicks("Ask for help").Clicks("Close").Sees("Log in");
        // Asking for help has opened exactly one page; Single fails on none and on a second one.
        Assert.EndsWith("requests/new", Assert.Single(cleo.OpenedPages));

        // Within the 90 days the right password leads to an offer to take the account back, and
        // she stands in a room again under her old name.
        cleo.Clicks("Log in").Clicks("Next").Types(Player.Password, into: "password").Presses(Key.Enter).Clicks("Take it back").StandsIn().Sees("Cleo").Finds(() => Vyx2.Avatars.VyxAvatarModel.Active == null);
    }

    [Fact]
    public void After_a_deletion_this_machine_lets_nobody_in_without_the_password()
    {
        var dora = Town.Registered("Dora").ExpectsErrors("RefreshTokenRequest", "RenewAuthentication", "invalidToken", "session-end-event");
        AsksToDelete(dora).Clicks("Yes, delete it").Types(Player.Password, into: "Password").Presses(Key.Enter).Sees("In 90 days");

        // The name is still offered after the restart, but a click on it must not show the way
        // back.
        dora.Restarts().Sees("Dora").Clicks("Dora").Sees("Play!").DoesNotSee("Take it back");
    }

    [Fact]
    public void A_machine_that_remembers_a_password_does_not_offer_the_deleted_account_back()
    {
        string[] refusals = ["GetTokenRequest", "RefreshTokenRequest", "RenewAuthentication", "invalidToken", "session-end-event"];
        // The first machine is closed while it still knows her login, so it learns of the deletion
        // only when it starts again.
        var emma = Town.Registered("Emma").ExpectsErrors(refusals).ClosesTheGame();
        var elsewhere = Town.Newcomer("Emma").ExpectsErrors(refusals).Clicks("Log in").LogsIn("Emma").StandsIn();
        AsksToDelete(elsewhere).Clicks("Yes, delete it").Types(Player.Password, into: "Password").Presses(Key.Enter).Sees("In 90 days");

        Shows(emma.StartsTheGame().Sees("log in with your password"), "deleted-elsewhere").DoesNotSee("Take it back");
    }

    /// <summary>
    /// Stops after the second "Delete account". What comes next depends on the player: "Yes, delete
    /// it" for most, but the days left and "Delete anyway" for a member.
    /// </summary>
    private static Player AsksToDelete(Player player) => OpensAccount(player).Sees("With us since").Clicks("More")
        .Clicks("Delete account").Sees("you lose your avatar").Clicks("Delete account");
}
