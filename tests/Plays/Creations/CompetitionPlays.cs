/*
 * Plays a competition from entering a look or a page to taking it back, winning and claiming the
 * prize. Each test builds its own town with residents, moves the backend to a competition of the
 * wanted type, and only then registers Anna. She reaches the competition by the board on the
 * plaza, from the studio, or through the private helpers. These call the managers directly, for
 * openings that a click would not produce at that moment.
 */
using Engine;
using LocalBackend;
using Vyx2.Core;
using Vyx2.Creations;
using Vyx2.Rewards;
using Zephra.Core;
using Zephra.Creations;

namespace Plays.Creations;

public sealed class CompetitionPlays
{
    /// <summary>
    /// Id of the board on the plaza, as ClicksProp expects it. It leads to the competition also
    /// when the board itself has stayed empty.
    /// </summary>
    private const int Board = 490;
    private const string Hoodie = "girl_top_hoodie";

    [Fact]
    public void Anna_enters_a_look_takes_it_back_enters_it_again_wins_and_reads_what_her_prize_is_for()
    {
        using var town = new Town(new LocalBackendOptions { Settings = new BackendSettings { HasResidents = true } });
        town.Backend.AdvanceToCompetitionOf("Looks");
        var anna = town.Registered("Anna").MakesALook("Sunday coat");
        var profileId = anna.ProfileId;

        // Two views lie on top of each other here, so it takes two steps, Close and Back, to
        // return to the plaza and its board.
        anna.Does(OpenBehindTheStudio).Clicks("Close").Clicks("Back");
        // Opening the competition while it is already open must not stack a second one: exactly
        // one CompetitionsFeature may exist afterwards.
        anna.ClicksProp(Board).Sees("Take part").Does(OpenAgain).Sees("Take part").Finds(() => FeatureManager.Instance.GetAll<CompetitionsFeature>().Count == 1).Picture("competition-open");
        anna.Clicks("Take part").Clicks("Open").Clicks("Enter this").Sees("Good luck!").Picture("competition-entered");
        anna.Clicks("OK").Clicks("Your entry").Clicks("SubmittedToCompetition Button").Sees("Still in a competition");
        // The button and the answer in the dialog bear the same words. Seeing the question in
        // between makes sure that the second click meets the dialog.
        anna.Clicks("Take it back").Sees("Take it back?").Clicks("Take it back").DoesNotSee("Take it back?").Clicks("Close").Sees("Take part");
        anna.Clicks("Take part").Clicks("Enter this").Sees("Good luck!").Clicks("OK").Clicks("Back");

        anna.ClosesTheGame();
        // So much fame takes her to the last level, which the final line of this test relies on.
        town.Backend.Reward(profileId, fame: 1_000_000);
        // Each of the twenty fans loves the look once. First throws if the backend holds no look
        // of hers, so the test cannot go on without an entry.
        foreach (var fan in Enumerable.Range(1, 20).Select(number => town.Backend.AddLookalike(profileId, $"Fan {number}")))
            town.Backend.Love(fan, town.Backend.CreationsOf(profileId).First(creation => creation.Type == "Looks").Id);
        // Moves the clock past the end of the competition while her game is closed, so that she
        // finds the result under "Last winners" when she starts it again.
        town.Backend.AdvanceClock(TimeSpan.FromDays(8.5));
        anna.StartsTheGame().StandsIn().ClicksProp(Board).Clicks("Last winners").Sees("Sunday coat").Shows("competition-winners").Clicks("Back");

        anna.Clicks("Rewards").Sees("Place 1: ").Sees("For “Sunday coat”.").Shows("competition-prize");
        // The same unclaimed prize must also appear in the popup that this event asks for. She
        // claims it only there, since after that it is gone.
        anna.Clicks("Back").DoesNotSee("Your rewards").Does(() =>
        {
            EventBus.Instance.Publish(new CollectsEvent(CollectsEventType.SHOW_COLLECTS, CollectTypeConstants.CompetitionCollectKey));
            return Task.CompletedTask;
        }).Sees("Place 1: ").Sees("For “Sunday coat”.").Picture("competition-prize-popup");
        anna.Clicks("Claim").DoesNotSee("For “Sunday coat”.").Shows("competition-prize-claimed");
        anna.Clicks("Open HowToEarnFame Button").Sees("You have reached the highest level!").Shows("earn-fame-last-level");
    }

    [Fact]
    public void The_studio_leads_to_the_competition_and_a_page_that_is_made_for_it_back_there()
    {
        using var town = new Town(new LocalBackendOptions { Settings = new BackendSettings { HasResidents = true } });
        town.Backend.AdvanceToCompetitionOf("ArtBooks");
        town.Backend.Fail("/competitions");
        // The fragment without its first letter is part of "Competition" and of "competition"
        // alike.
        var anna = town.Registered("Anna").ExpectsErrors("ompetition");

        // The board on the plaza has remained empty, but still leads to the competition.
        anna.ClicksProp(Board).Sees("Take part").Clicks("Back").DoesNotSee("Take part");
        // The link browser is opened and closed on top of the editor. That the page can be saved
        // afterwards shows that the editor has survived it.
        anna.Clicks("Studio").Sees("Create").Shows("studio-competitions").Clicks("Competitions").Clicks("Take part").BeginsAnother().PutsASticker().Does(ChooseALink).Sees("Best this week").Clicks("Close");
        anna.Saves("For the jury").Sees("For the jury");

        // The competition opens together with the page's tile. On a slow line, it may load after her click.
        town.Backend.AnswerAfter(TimeSpan.FromSeconds(2));
        anna.Does(OpenAgain).Clicks("Open").Clicks("Enter this").Sees("Good luck!");
        town.Backend.AnswerAfter(TimeSpan.Zero);
        anna.Clicks("OK").Clicks("Your entry").Clicks("SubmittedToCompetition Button").Clicks("Take it back").Sees("Take it back?").Clicks("Take it back").DoesNotSee("Take it back?").Clicks("Close");
        // Taking the page out of the competition must neither delete it nor hide it: it is still
        // among hers and open to everybody.
        anna.Clicks("Back").Clicks("Studio").Clicks("Pages").Clicks("Mine").Sees("For the jury").Sees("Everybody sees it");
    }

    [Fact]
    public void What_Anna_has_put_on_for_a_look_that_takes_part_stays_on_if_she_wants_it()
    {
        using var town = new Town(new LocalBackendOptions { Settings = new BackendSettings { HasResidents = true } });
        town.Backend.AdvanceToCompetitionOf("Looks");
        var anna = town.Registered("Anna");
        // The hoodie is granted behind the back of the running game, so a restart follows before
        // she looks for it among her things.
        town.Backend.GrantItem(anna.ProfileId, Hoodie);
        anna.Restarts().StandsIn();

        anna.ClicksProp(Board).Clicks("Take part").Clicks("Create").Sees("My things").TriesOn("tag_top", Hoodie).Clicks("Create Looks Button").Sees("tag_mood");
        anna.Clicks("Publish").Types("Ahoy", into: "What is your look called?").Clicks("Publish").Sees("Now enter it").Shows("competition-look-made").Clicks("View");
        anna.Clicks("Keep it on").Clicks("Open").Clicks("Enter this").Sees("Good luck!").Clicks("OK").Clicks("Back").StandsIn();
        // Asks for the stored outfit and not for what the avatar wears on the screen, so "Keep it
        // on" must really have been saved.
        Assert.Contains(Hoodie, anna.StoredOutfitOf(anna));
    }

    /// <summary>
    /// Opens the browser in which a link for a sticker on the page is chosen, and returns without
    /// waiting. The caller waits by looking for "Best this week".
    /// </summary>
    private static Task ChooseALink()
    {
        UGCBrowserManager.Instance.OpenWidgetLinkUGCBrowser(UGCTypeStrings.ArtBooks, "BrowserDataProviderTopUgcWeekly");
        return Task.CompletedTask;
    }

    private static Task OpenAgain()
    {
        FeatureManager.Instance.OpenFeature(FeatureType.Competitions);
        return Task.CompletedTask;
    }

    /// <summary>
    /// Opens the studio's browser first and the competition second, and waits for each view.
    /// Without the first wait the two could arrive in the other order, and the competition would
    /// not lie on top.
    /// </summary>
    private static async Task OpenBehindTheStudio()
    {
        UGCBrowserManager.Instance.OpenNormalUGCBrowser(UGCTypeStrings.ArtBooks, "BrowserDataProviderTopUgcWeekly");
        await App.Loop.Until(() => App.Scenes.Find<UgcBrowserView>() is not null);
        FeatureManager.Instance.OpenFeature(FeatureType.Competitions);
        await App.Loop.Until(() => App.Scenes.Find<CompetitionsView>() is not null);
    }
}
