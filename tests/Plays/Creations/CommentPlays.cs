/*
 * Plays commenting on creations and news through simulated players: sending, a refused text, a
 * lost answer, deleting, blocking and the counter beside a news item. xUnit builds a new instance
 * of the class for each test, so the town in its field is fresh, and Dispose ends it afterwards. A
 * player's calls chain and run in the order written. Between chains the tests change how
 * town.Backend answers, and that holds for the steps that follow until it is changed again.
 */
using Engine;
using Engine.Input;
using Vyx2.Hud;
using Zephra.Core;
using Zephra.Creations;
using Zephra.Net;
using Zephra.Social;
using Zephra.UI;

namespace Plays.Creations;

public sealed class CommentPlays : IDisposable
{
    /// <summary>
    /// The box is found by the text that it shows. This one fits while it is empty; once something
    /// is typed, the box has to be addressed by that content instead.
    /// </summary>
    private const string Field = "Write something nice";

    private readonly Town town = new();

    public void Dispose() => town.Dispose();

    [Fact]
    public void Ben_comments_on_Anns_look_and_gets_an_answer()
    {
        var (ann, ben) = (town.Registered("Anna"), town.Registered("Benny"));
        town.Backend.Befriend(ann.ProfileId, ben.ProfileId);
        ann.MakesALook("Pirate on a Sunday").ClosesTheGame();

        // The double click must leave the panel open: if its second half closed the panel, the
        // hint about Enter would not be seen.
        ben.Clicks("Studio").Clicks("Looks").Clicks("Open").DoubleClicks("Comments").Sees("Press Enter to send it.").Shows("comments-none");
        // A refused text stays in the box. The click on it proves that, and the next line relies
        // on it to find the box.
        ben.Types("You are stupid").Presses(Key.Enter).Sees("Some of these words are not okay here").DoesNotSee("/140").Shows("comments-rejected").Clicks("You are stupid");
        // "0/140" shows that the box has been emptied, so the "Ahoy!" seen after it comes from the
        // list and not from what was typed.
        ben.Types("Ahoy!", into: "You are stupid").Presses(Key.Enter).Sees("0/140").Sees("Ahoy!").Shows("comments-one");

        ann.StartsTheGame().StandsIn().Finds(() => HasNews());
        ann.Clicks("Friend on the bar").Sees("Ahoy!").Shows("comments-card").Clicks("Open").Clicks("Comments").Sees("Press Enter").Sees("Ahoy!").Clicks("Love comment").Sees("Unlove comment");
        // The sending is reported to Ann as failed, but her text stays in the box. After OK she
        // can press Enter on it once more.
        town.Backend.LoseAnswers("mutation SendComment");
        ann.ExpectsErrors("SendCommentEdgeRequest").Types("Aye, captain", into: Field).Presses(Key.Enter).Clicks("OK").Clicks("Aye, captain").Presses(Key.Enter).Sees("0/140").Sees("Aye, captain").Shows("comments-answer");
        ben.Sees("Aye, captain");
        ann.Clicks("Delete comment").Sees("Delete this comment?").Clicks("YES").Sees("This comment was deleted.").Shows("comments-deleted");
        // Assert.Single fails on none as well as on two: after the second sending and the
        // deletion, Ben must have the answer on his screen exactly once.
        Assert.Single(ben.Sees("This comment was deleted.").Texts, "Aye, captain");
        ben.Shows("comments-followed").Clicks("Close comments").Clicks("Love");
        ann.Sees("loves this");

        // The wait for HaveSlidOut comes first because Comments was closed just before, and a
        // click during the slide would be lost.
        ben.Finds(HaveSlidOut).Clicks("Comments").Types("Ahoy again", into: Field).Presses(Key.Enter).Sees("Ahoy again").Clicks("Close comments").Clicks("Close").DoesNotSee("By Anna");
        ann.Finds(() => HasNews()).Clicks("Close comments").Clicks("Delete creation").Clicks("YES").Finds(() => !HasNews(), "no news of a comment on what is gone");

        // Asks the models behind the bar and not the screen, so it also works while another panel
        // covers the bar.
        static bool HasNews() => Controllers.Get<ActivityBarController>().ActivityBarItemModels.Values.Any(friend => friend.GetActivityType() == "SomeoneCommentedOnYourUgc");
    }

    [Fact]
    public void Ann_deletes_the_comment_of_a_player_whom_she_has_blocked_without_having_to_read_it()
    {
        var (ann, ben) = (town.Registered("Anna"), town.Registered("Benny"));
        ann.MakesALook("Pirate on a Sunday");
        ben.Clicks("Studio").Clicks("Looks").Clicks("Open").Sees("By Anna");

        // On a slow line he has written before the comments have loaded, and is gone before his own has arrived.
        town.Backend.AnswerAfter(TimeSpan.FromSeconds(1));
        ben.Clicks("Comments").Types("What a hat", into: Field).Presses(Key.Enter).Clicks("Close comments");
        town.Backend.AnswerAfter(TimeSpan.Zero);
        // Both conditions count: his comment must have reached the backend, and the panel must be
        // gone before the button works again. "Delete comment" then shows that the comment is
        // recognised as his own.
        ben.Finds(() => !HttpRequest.IsAnyUnderWay && HaveSlidOut()).Clicks("Comments").Sees("Delete comment").Sees("What a hat");

        ann.Clicks("Studio").Clicks("Looks").Clicks("Open").Clicks("Comments").Sees("What a hat").Clicks("Report comment");
        ann.Clicks("I just do not like what Benny posted").Clicks("block").Clicks("Confirm").Sees("Benny is blocked").Clicks("Done");

        // The text has to be hidden in the panel that was open during the blocking, and again
        // after the panel has been closed and reopened.
        ann.Sees("From a player you have blocked").DoesNotSee("What a hat").Clicks("Close comments").Finds(HaveSlidOut).Clicks("Comments").Sees("From a player you have blocked").DoesNotSee("What a hat").Shows("comments-blocked");
        ann.Clicks("Delete hidden comment").Sees("Delete this comment?").DoesNotSee("What a hat").Shows("comments-blocked-delete").Clicks("YES").Sees("This comment was deleted.");
    }

    [Fact]
    public void The_number_beside_a_news_item_follows_a_deleted_comment()
    {
        var ann = town.Registered("Anna").Does(() => Task.FromResult(new NewsCenter().Open())).Clicks("Comments Button");

        ann.Types("Ahoy!", into: Field).Presses(Key.Enter).Finds(() => IsOnACard("1")).Clicks("Delete comment").Clicks("YES").Sees("This comment was deleted.").Finds(() => !IsOnACard("1"));

        // A card without that counter yields null, which equals no number, so it simply does not
        // match.
        static bool IsOnACard(string number) => App.Scenes.FindAll<NewsRendererBase>(true).Any(card => card.GetComponentByName<TextUI>("Comments Counter Text")?.Text.Text == number);
    }

    [Fact]
    public void Ann_deletes_her_newest_comment_and_still_sees_its_place()
    {
        var ann = town.Registered("Anna").MakesALook("Pirate on a Sunday");

        ann.Clicks("Studio").Clicks("Looks").Clicks("Open").Clicks("Comments").Sees("Press Enter to send it.");
        // Waiting for "0/140" after each ship makes sure that the box is empty, and so shows the
        // Field text again, before the next one is typed.
        foreach (var ship in new[] { "A sloop", "A galleon", "A frigate", "A schooner", "A barge", "A canoe" })
            ann.Types(ship, into: Field).Presses(Key.Enter).Sees("0/140").Sees(ship);
        // Six comments are more than the list shows at once, so the first is out of view. It must
        // still be so after the deletion; a list that jumped back to its oldest entry would show
        // "A sloop".
        ann.DoesNotSee("A sloop").Shows("comments-many").Clicks("Delete comment", skip: 2).Clicks("YES").Sees("This comment was deleted.").DoesNotSee("A sloop").Shows("comments-newest-deleted");
    }

    /// <summary>Until then, a click on the button opens nothing, so that a double click does not undo itself.</summary>
    private static bool HaveSlidOut() => App.Scenes.Find<CommentsMainUI>() is null;
}
