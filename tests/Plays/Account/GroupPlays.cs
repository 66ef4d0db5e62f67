/*
 * Plays what differs when the backend serves a group: mails are passed on by the person who runs
 * it, so players are told to turn to that person and get no button to open a mail. The tests also
 * cover notices that the backend or an event brings up, and the end of a day's new avatars.
 */
using Engine.Input;
using Zephra.Account;
using Zephra.Core;
using Zephra.Net;

namespace Plays.Account;

/// <summary>With a backend for several machines, whose mails lie with the person who runs it.</summary>
public sealed class GroupPlays() : AccountPlays(new() { Settings = new() { IsForGroup = true } })
{
    [Fact]
    public void A_child_who_has_registered_in_place_of_logging_out_is_not_asked_about_it_after_his_parents_refusal()
    {
        var dan = Town.Newcomer("Danny").SignsUp().StandsIn();
        // Counted from the current year, so that he stays 7 or 8 years old whenever the test runs.
        OpensOptions(dan).Clicks("Log out").Clicks("Register now").Clicks($"{DateTime.Now.Year - 8}").Clicks("Next").Clicks("May").Clicks("Next").ChoosesPassword(Player.Password);
        dan.Sees("has to say yes").Sees("100 coins will wait for you until your parents say yes.").Shows("parent-coins").Types("mum@example.com").Presses(Key.Enter);
        dan.Sees("Tell the grown-up who runs this game").DoesNotSee("Open e-mail").Shows("parent-mail-group").Clicks("OK").DoesNotSee("Tell the grown-up");
        OpensAccount(dan).Clicks("Ask my parents").Sees("is with the grown-up who runs this game").DoesNotSee("Open e-mail").Clicks("OK");

        // The parents refuse first. He can ask again, but "Later" sends nothing, so the yes below
        // goes through the link of the same mail.
        ConfirmMail("mum@example.com", answer: "no");
        OpensAccount(dan.Sees("Not yet").Clicks("OK")).Clicks("Ask my parents").Sees("has to say yes").Clicks("Later").DoesNotSee("has to say yes");
        // He began with "Log out" and registered instead. The wait gives a question left over from
        // that time to appear.
        dan.Waits(2).DoesNotSee("Do you want to log out?");

        ConfirmMail("mum@example.com");
        OpensAccount(dan.Sees("Your parents said yes!").Clicks("OK")).Clicks("For my parents");
        // The page for parents shows them nothing of the child here, but sends them back to their
        // mail.
        Assert.Contains("open the link in our e-mail again", Read(Assert.Single(dan.OpenedPages)));

        // The disk of that person was damaged.
        Town.Backend.Push(dan.ProfileId, "stateRestoredEvent", $$"""{ "copied": "{{DateTime.UtcNow:s}}Z" }""");
        dan.Sees("the town goes on from its copy").Shows("state-restored").Clicks("OK").DoesNotSee("the town goes on from its copy");
    }

    [Fact]
    public void A_new_version_is_fetched_from_no_page_that_the_backend_names()
    {
        var dan = Town.Newcomer("Danny").Sees("Log in").Does(() =>
        {
            EventBus.Instance.Publish(new AppEvent(AppEventType.GAME_NEEDS_UPDATE, ""));
            return Task.CompletedTask;
        });

        dan.Sees("There is a new version").Shows("new-version").Clicks("OK").DoesNotSee("There is a new version");

        // "OK" only closes the notice; a page opened by it would be listed here.
        Assert.Empty(dan.OpenedPages);
    }

    [Fact]
    public void Who_has_begun_anew_all_day_is_told_to_come_back_tomorrow()
    {
        var ida = Town.Newcomer("Idalie").ExpectsErrors("Failed to create user", "HandleCreateLoginFailed").Sees("Log in").Does(async () =>
        {
            // From 'a' up to but without 'k' makes ten names, "Worda" to "Wordj". After these
            // attempts the avatar that she makes by hand is refused.
            for (var letter = 'a'; letter < 'k'; letter++)
                await Services.LoginService.CreateLoginAndProfileWithRecaptcha("Word" + letter, isGuest: true, GuestPassword.Create(), "en-GB", "").TrySend(default);
        });

        ida.Clicks("Girl").Clicks("Next").Types("Idalie", into: "name").Clicks("That's me!").Sees("No more new avatars").Shows("too-many-avatars");
    }
}
