/*
 * Plays how the parents' answer decides what a child may do. The first test goes through mails and
 * pages, with failures on the way; the second changes the answer directly at the backend and
 * checks after each change what the running game makes of it. Both depend on their order, since
 * each step starts from the standing that the one before has left.
 */
using Engine.Input;
using Zephra.Account;
using Zephra.Core;
using Zephra.Net;
using Zephra.Shops;

namespace Plays.Account;

public sealed class ParentPlays : AccountPlays
{
    [Fact]
    public void A_child_asks_his_parents_from_his_account_and_they_answer_through_the_mail()
    {
        var dan = Town.Newcomer("Danny").SignsUp().StandsIn();
        OpensAccount(dan).Clicks($"{DateTime.Now.Year - 8}").Clicks("Next").Clicks("May").Clicks("Next").ChoosesPassword(Player.Password);
        dan.Sees("has to say yes").Clicks("Later");

        OpensAccount(dan).Sees("Ask my parents").DoesNotSee("e-mail address").Clicks("Ask my parents");
        // Only the next such request fails. The address that he typed is kept, so the second try
        // needs no more than "Send".
        Town.Backend.FailOnce("federationgateway", 400);
        dan.ExpectsErrors("SetParentalEmailEdgeRequest", "HandleCreateLoginFailed").Sees("has to say yes").Types("mum@example.com").Presses(Key.Enter);
        dan.Sees("have not been asked yet").Clicks("OK");
        Shows(OpensAccount(dan).Clicks("Ask my parents").Sees("mum@example.com").Clicks("Send").Sees("Open e-mail"), "parent-mail");
        // The two failures must read differently: 404 is an error, while 429 tells him to look in
        // his browser, where the mail may already be.
        Town.Backend.FailOnce("/outbox", status: 404);
        dan.ExpectsErrors("OpenMailRequest").Clicks("Open e-mail").Sees("Something went wrong.").Clicks("OK").DoesNotSee("Something went wrong.");
        Town.Backend.FailOnce("/outbox", status: 429);
        dan.Clicks("Open e-mail").Sees("Look in your browser").Shows("parent-mail-again").Clicks("OK").DoesNotSee("Look in your browser");
        // Returning false plays a computer on which no page can be opened. The first "OK" closes
        // that message, the second the notice beneath it.
        Town.Backend.OpenPage = _ => false;
        dan.Clicks("Open e-mail").Sees("This computer needs one").Clicks("OK").DoesNotSee("This computer needs one").Clicks("OK");
        var pages = new List<string>();
        // From here on pages are collected and reported as opened, so the list can be counted: the
        // mail comes first, the page for parents second.
        Town.Backend.OpenPage = page =>
        {
            pages.Add(page);
            return true;
        };
        // Until goes on as soon as its function returns null; the text is the complaint if that
        // does not happen.
        Shows(OpensAccount(dan).Sees("With us since").Clicks("Ask my parents").Sees("still waiting"), "parents-waiting").Waits(6).Clicks("Open e-mail").Until(() => pages.Count == 1 ? null : "no mail has opened");
        Assert.Contains("would like to write to others", Read(pages[0]));
        dan.Clicks("OK");

        ConfirmMail("mum@example.com");
        OpensAccount(dan.Sees("Your parents said yes!").Clicks("OK")).Clicks("For my parents").Until(() => pages.Count == 2 ? null : "no page for parents has opened");
        Assert.Contains("You have said yes for <b>Danny</b>", Read(pages[1]));
    }

    [Fact]
    public void What_a_child_may_do_follows_her_parents_while_she_plays()
    {
        var eva = Town.Child("Evalina");
        var id = eva.ProfileId;
        Stands(Standing.NotAsked);

        OpensAccount(eva).Clicks("Ask my parents").GivesParentsAddress("the.mother.of.evalina@example.com");
        Stands(Standing.Waiting);
        Shows(OpensAccount(eva).Clicks("Ask my parents").Sees("still waiting"), "parents-long-address").Clicks("OK");
        eva.Clicks("Friends").Sees("Your parents still have to say yes").Sees("E-mail for your parents").Shows("waiting-friends").Presses(Key.Escape);
        eva.Does(OpensSubscriptions).Sees("5 play money").Shows("waiting-vip").Presses(Key.Escape).DoesNotSee("VIP packages");
        // Without a valid link nobody can answer any more, so the standing falls from waiting back
        // to not asked, and she is asked for an address again.
        Town.Backend.ExpireParentsLinks(id);
        Stands(Standing.NotAsked);
        OpensAccount(eva).Clicks("Ask my parents").Sees("e-mail address");
        // The yes arrives while she is being asked for the address, and has to take that question
        // away.
        Town.Backend.AcceptTermsAsParent(id);
        eva.Sees("Your parents said yes!").DoesNotSee("e-mail address").Clicks("OK");
        Stands(Standing.Allowed);

        // Waits until no request is under way, so that the refusal meets a page that is fully
        // there.
        eva.MakesALook("My hat").Clicks("Studio").Clicks("Looks").Clicks("Open").Sees("My hat").Sees("Changed: Today").Finds(() => !HttpRequest.IsAnyUnderWay);
        // The refusal comes while her look is open, and has to hide the page and its tile without
        // a restart.
        Town.Backend.RefuseAsParent(id);
        Shows(eva.Sees("Hidden until your parents say yes"), "hidden-page").Clicks("Close").DoesNotSee("Hidden until").Shows("hidden-tile").Clicks("Close");
        Shows(eva.Sees("take a break from chat"), "parents-took-back").Clicks("OK");
        Stands(Standing.Refused);
        eva.Clicks("Conversations").Sees("Messages").Sees("Your parents would like you to wait").DoesNotSee("Contacts").Presses(Key.Escape);
        // Hidden from others, the look stays hers: she can still open and rename it, and the new
        // name is there after the next yes.
        eva.Clicks("Studio").Clicks("Looks").Clicks("Mine").Clicks("Only you see it").Sees("Hidden until your parents say yes").Types("My sun", into: "My hat").Shows("hidden-rename").Clicks("Save").Sees("My sun").Clicks("Close");
        OpensAccount(eva).Sees("Ask my parents").Finds(() => !HttpRequest.IsAnyUnderWay);
        // Back and forth with the account page open, which has to change its button each time by
        // itself.
        Town.Backend.AcceptTermsAsParent(id);
        eva.Sees("For my parents").DoesNotSee("Ask my parents");
        Town.Backend.RefuseAsParent(id);
        eva.Sees("Ask my parents");

        eva.ClosesTheGame();
        // Answered while the game is closed, so the news has to wait for the start. It comes again
        // after a restart, because she has not yet clicked "OK".
        Town.Backend.AcceptTermsAsParent(id);
        Shows(eva.StartsTheGame().Sees("Your parents said yes again!").Waits(6).Restarts().Sees("Your parents said yes again!"), "parents-yes-again").Clicks("OK");
        eva.Clicks("Studio").Clicks("Looks").Clicks("Mine").Sees("My sun").DoesNotSee("Only you see it").Clicks("Close");
        Stands(Standing.Allowed);

        eva.ExpectsErrors("GetTokenRequest", "RefreshTokenRequest", "RenewAuthentication", "invalidToken", "session-end-event");
        OpensAccount(eva).Clicks("More").Clicks("Delete account").Sees("you lose your avatar").Clicks("Delete account").Clicks("Yes, delete it");
        eva.Types(Player.Password, into: "Password").Presses(Key.Enter).Sees("In 90 days").Clicks("OK").Sees("Hello again!").Clicks("login").GivesPassword().Clicks("Take it back");
        // Taking the account back does not bring back the yes: she was allowed before the
        // deletion, and now counts as not asked.
        Shows(eva.Sees("you need a new yes from your parents"), "parents-new-yes").Clicks("OK");
        Stands(Standing.NotAsked);

        // Asks the game's own gate about chatting, not the backend, so it shows that the change
        // has reached her program.
        void Stands(Standing expected) => eva.Finds(() => AccountGate.StandingFor(Wish.Chat) == expected);
    }

    private static Task OpensSubscriptions()
    {
        EventBus.Instance.Publish(new VipShopOpenEvent(VipShopType.SUBSCRIPTIONS, ""));
        return Task.CompletedTask;
    }
}
