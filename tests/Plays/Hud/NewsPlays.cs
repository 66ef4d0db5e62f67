/*
 * Checks the news and the feedback form from the player's side: cards that lead to places or
 * windows, the docked panel in wide and narrow windows, and feedback that fails before it gets
 * through. The tests steer the backend by its clock and by single failures, then look at what the
 * client shows. Where a test needs the news centre itself, it opens a NewsCenter inside the game
 * through Does.
 */
using Engine;
using Engine.Input;
using LocalBackend;
using Vyx2.Hud;

namespace Plays;

public sealed class NewsPlays : IDisposable
{
    private readonly Town town = new();

    public void Dispose() => town.Dispose();

    [Fact]
    public void A_festival_and_a_season_are_news_that_lead_to_where_they_are()
    {
        // The season is a setting of the backend from its start, so this test builds a town of its
        // own.
        using var feast = new Town(new LocalBackendOptions { Settings = new BackendSettings { HasSeason = true } });
        // Aiming at next year keeps the step positive on whatever day the backend's clock stands.
        feast.Backend.AdvanceClock(new DateTimeOffset(feast.Backend.Now.Year + 1, 12, 3, 12, 0, 0, TimeSpan.Zero) - feast.Backend.Now);
        var anna = feast.Registered("Anna").Clicks("World map").Clicks("Beach").StandsIn("basic_beach");

        anna.Does(() => Task.FromResult(new NewsCenter().Open())).Sees("The Night Knitter").Shows("news-festival");
        anna.Clicks("Winter fair").StandsIn("basic_plaza").DoesNotSee("The Night Knitter");
        // She is on the plaza by now, so the same card answers with a message instead of a
        // journey.
        anna.Does(() => Task.FromResult(new NewsCenter().Open())).Clicks("Winter fair").Sees("You are there already. Look around!").Shows("news-here");
        anna.Does(() => Task.FromResult(new NewsCenter().Open())).Clicks("The Night Knitter").Sees("Pompoms found: 0");
    }

    [Fact]
    public void The_news_dock_once_and_their_cards_lead_on()
    {
        var anna = town.Newcomer("Anna").Sees("Log in").DoesNotSee("Test girl").SignsUp().StandsIn().DoesNotSee("Cheats");

        anna.DoubleClicks("News").Sees("Who will you be today?").Shows("news-wide").PointsAt("cards").TurnsTheWheel(-3).Sees("Any ideas?");
        // After the double click and one more click there must still be a single panel, hidden
        // ones included.
        anna.Clicks("icon_news").Sees("Who will you be today?").Finds(() => App.Scenes.FindAll<NewsCenterPanel>(true).Count == 1 && App.Scenes.FindAll<NewsLayoutRight>(true).Count == 1);
        anna.Presses(Key.Escape).Finds(() => App.Scenes.Find<NewsLayoutRight>(true) is null);

        anna.Does(() => Task.FromResult(new NewsCenter().Open())).Sees("Welcome to town!").Shows("news-centre").Clicks("Welcome to town!").Sees("Any ideas?").ClicksAt(20, 400).DoesNotSee("Welcome to town!");

        anna.ResizesTheWindow(540, 960).Clicks("News").Sees("Any ideas?").Shows("news-phone").Clicks("Who will you be today?").DoesNotSee("Any ideas?");
        anna.Finds(() => Vyx2.Core.FeatureManager.Instance.TryGetFirstInstanceOf<Vyx2.Avatars.WardrobeFeature>(out _));
    }

    [Fact]
    public void Feedback_that_does_not_get_through_is_kept_for_another_try()
    {
        var anna = town.Newcomer("Anna").SignsUp().StandsIn().Clicks("Settings").Clicks("What do you think?").Sees("0 / 280");
        // Thirty times ten characters are 300, of which the form keeps 280.
        anna.Types(string.Concat(Enumerable.Repeat("More cats ", 30)), into: "Write here").Sees("280 / 280").Shows("feedback");

        town.Backend.FailOnce("/feedback/", 400);
        anna.ExpectsErrors("feedback", "Feedback").Clicks("Send").Sees("did not get through").DoesNotSee("Thank you!").Shows("feedback-failed").Clicks("OK");

        // Whoever has written enough for today need not try again.
        town.Backend.FailOnce("/feedback/", 429);
        anna.Clicks("Send").Sees("You can write more tomorrow").DoesNotSee("did not get through").Shows("feedback-enough").Clicks("OK");

        // The text has survived both failures. Each was set for one request, so this third attempt
        // gets through.
        anna.Sees("280 / 280").Clicks("Send").Sees("Thank you!").Sees("saved on this computer").Shows("feedback-thanks").Clicks("OK").DoesNotSee("Thank you!").DoesNotSee("Your opinion");
    }
}
