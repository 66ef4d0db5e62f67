/*
 * Plays in a town with residents, whose works, homes and answers have to make the game lively for
 * somebody who is alone. Most of what happens goes through clicks and visible texts, while the
 * backend moves the clock, raises levels and hands out goals. Time is moved on between the steps,
 * because hearts, comments and weekly lists depend on it. ProgressOf reads how far a daily goal
 * has come.
 */
using Engine.Input;
using LocalBackend;
using Vyx2.Account;
using Vyx2.Creations;
using Vyx2.Quests;
using Vyx2.Rooms;
using Vyx2.Social;
using Zephra.Core;

namespace Plays.Creations;

public sealed class ResidentPlays : IDisposable
{
    private readonly Town town = new(new LocalBackendOptions { Settings = new BackendSettings { HasResidents = true } });

    public void Dispose() => town.Dispose();

    [Fact]
    public void A_newcomer_finds_works_in_the_studio_and_visits_one_who_made_them()
    {
        var anna = town.Newcomer("Anna").SignsUp().StandsIn();

        // The subtitle is read from the viewer that was opened last, so the picture is taken once
        // the movie has come to that line.
        anna.Clicks("Studio").Clicks("Movies").Clicks("Open").Sees("By SirLasse").Finds(() => (DataModels.Get<SceneData>().LastViewer as MovieViewer)?.GetSubtitle()?.Text == "Except for that.").Waits(2).Shows("residents-movie").Clicks("Close");
        anna.Clicks("Looks").Sees("Pirate on a Sunday").Clicks("Pages").Sees("Good night, planets!").Shows("residents-studio");
        anna.Clicks("Open", skip: 1).Sees("By NoorNova").Shows("residents-page").Clicks("Comments").Sees("Register to write a comment").Clicks("Close comments").Clicks("Profile", skip: 1).Sees("NoorNova").Shows("residents-profile").Clicks("Home").StandsAtHome().Sees("Quiet, the stars are on").Waits(1).Shows("residents-home");
    }

    [Fact]
    public void Whoever_plays_alone_visits_three_homes_and_loves_two_on_one_day()
    {
        var anna = town.Registered("Anna");
        // Level 4 is the one that brings a home, and its message has to be dismissed before the
        // game can be closed.
        town.Backend.RaiseTo(anna.ProfileId, level: 4);
        town.Backend.GiveGoals(anna.ProfileId, DailyQuestId.RandomDailyVisitHome, DailyQuestId.RandomDailyLikeHome);
        anna.Clicks("OK").DoesNotSee("Level up!").ClosesTheGame();
        town.Backend.AdvanceClock(TimeSpan.FromMinutes(2));
        // Progress is compared with exact numbers below, so the quests must have been read first.
        anna.StartsTheGame().StandsIn().Finds(() => QuestsDatabase.IsUpToDate);

        // Those who stroll there are at home to her.
        var hosts = anna.Ask(() => Enumerable.Range(0, 50).Select(CurrentMultiplayerChatRoom.Value!.TryGetProfileId).OfType<string>().Distinct().Where(id => id != Current.Profile!.Id).ToArray());
        // One host for each visit that the goal asks for. With fewer, the loop would end before
        // the goal is reached.
        Assert.Equal(3, hosts.Length);
        // The index is the number of homes visited before this one: 0, 1 and 2, so the progress
        // expected after each visit is 1, 2 and 3.
        foreach (var (visits, host) in hosts.Index())
        {
            // The first host is met where she already stands. After a visit she is in a home and
            // has to go back to the plaza to meet the next one.
            if (visits > 0)
                anna.Clicks("World map").Clicks("Plaza").StandsIn();
            anna.OpensProfileOf(host).Clicks("Home").StandsAtHome().Finds(() => ProgressOf(DailyQuestId.RandomDailyVisitHome) == visits + 1);
            // Coming back from the editor enters the same home a second time. The second of
            // waiting gives a wrong count the time to show, and the progress must still be 1.
            if (visits == 0)
                anna.BeginsAPage().Clicks("Back").StandsAtHome().Waits(1).Finds(() => ProgressOf(DailyQuestId.RandomDailyVisitHome) == 1, "the same home counted once").Clicks("Close");
            // Only the first two homes are loved, which brings that goal to 1 and then to 2.
            if (visits < 2)
                anna.Clicks("Love this home").Finds(() => ProgressOf(DailyQuestId.RandomDailyLikeHome) == visits + 1);
        }

        anna.Sees("Visit 3 homes").Shows("goals-homes");
    }

    /// <summary>
    /// Gives -1 for a goal that is not there, which equals none of the expected numbers, so Finds
    /// goes on waiting instead of passing by chance.
    /// </summary>
    private static int ProgressOf(string goal) => QuestsDatabase.TryGetOnlineQuestData(goal, out var quest) ? quest.Progress : -1;

    [Fact]
    public void Whoever_plays_alone_soon_has_a_heart_on_what_she_shows_and_reads_what_the_visitor_has_written()
    {
        var anna = town.Registered("Anna").MakesALook("My best hat");

        // The look is published before the clock moves, so these four minutes are the time in
        // which a resident can come by and leave a heart and a comment.
        town.Backend.AdvanceClock(TimeSpan.FromMinutes(4));

        anna.Clicks("Rewards").Sees("Hearts for your looks").Shows("visitor-rewards").Clicks("Back");
        anna.Clicks("Studio").Clicks("Looks").Clicks("Mine").Clicks("Open").Sees("By Anna").Sees("loves this").Clicks("Comments").Sees("Press Enter").Shows("visitor-comment");
    }

    [Fact]
    public void After_a_quiet_week_the_studio_opens_with_the_newest_works()
    {
        town.Backend.AdvanceToSeason("lost-echo");
        var anna = town.Registered("Anna");
        anna.ClosesTheGame();
        // Twenty days put all that was published before outside the current week, so the list of
        // the week can be empty while Recent still has works.
        town.Backend.AdvanceClock(TimeSpan.FromDays(20));

        anna.StartsTheGame().StandsIn().Clicks("Conversations").Sees("Everybody else prefers greetings").Shows("messenger-alone").Clicks("Find somebody").Sees("Who are you looking for?").Presses(Key.Escape);
        anna.Clicks("Studio").Sees("The cake that left").Clicks("Pages").Clicks("Recent").Sees("Good night, planets!").Clicks("Open", skip: 1).Sees("By ").Clicks("Profile", skip: 1).Sees("Add friend");

        // A friend who does not read messages says so, like anybody else in the town.
        town.Backend.Befriend(anna.ProfileId, anna.Ask(() => ProfilePopup.Instance!.GetProfile()!.Id!));
        anna.Sees("Unfriend").Clicks("Chat with player").Sees("doesn't read messages").Clicks("OK").Presses(Key.Escape).DoesNotSee("Unfriend").Presses(Key.Escape);

        anna.Clicks("Movies").Clicks("Best this week").Sees("Nothing new here this week. Be the first!").Shows("studio-quiet-week");
        anna.Clicks("Close").Clicks("Friend on the bar").Clicks("Write").Sees("doesn't read messages").Clicks("OK");
        anna.Clicks("Friend on the bar").Shows("bar-resident").Clicks("Invite").Sees("likes to stroll alone");
        // The hint stands among the contacts because the friend made above is a resident.
        anna.Clicks("Conversations").Clicks("Contacts").Sees("Your friends in town don't read messages").Shows("messenger-friends-in-town");
    }
}
