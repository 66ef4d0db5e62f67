/*
 * Follows a beginner through the studio and the competitions while movies are locked, and then
 * through the window that explains fame. IsLocked reads the padlocks in the scene, and the town's
 * backend later lifts her to the highest level, which must change that window's advice.
 */
using Engine;
using Engine.Input;
using Vyx2.Hud;

namespace Plays.Hud;

/// <summary>What opens with a higher level, as a beginner meets it.</summary>
public sealed class LevelGatingPlays : IDisposable
{
    private const string FromLevel5 = "You can make movies from level 5.";

    private readonly Town town = new();

    public void Dispose() => town.Dispose();

    [Fact]
    public void A_beginner_sees_that_movies_are_locked_before_he_begins_one_and_how_he_earns_fame()
    {
        town.Backend.AdvanceToCompetitionOf("Movies");
        var anna = town.Anybody("Anna").Clicks("Studio").Sees("Create").Finds(() => IsLocked()).Shows("studio-locked");
        // Opening and closing another window must not lose the padlock.
        anna.Clicks("Friends").Clicks("Blocked").Presses(Key.Escape).DoesNotSee("Blocked").Finds(() => IsLocked());
        // Another tab of the studio has to be free of it.
        anna.Clicks("Create").Sees(FromLevel5).Clicks("OK").Clicks("Pages").Finds(() => !IsLocked());

        anna.Clicks("Competitions").Sees("Take part").Finds(() => IsLocked()).Shows("competition-locked").Clicks("Take part").Sees(FromLevel5).Clicks("OK").Clicks("Back");

        anna.Clicks("Open HowToEarnFame Button").Sees("Fame takes you to the next level.").Shows("earn-fame").Clicks("Go").Sees("Today’s goals").Presses(Key.Escape);
        town.Backend.RaiseTo(anna.ProfileId, level: 30);
        anna.Sees("Level up!").Clicks("OK").DoesNotSee("Level up!").Clicks("Open HowToEarnFame Button").Sees("You have reached the highest level!").DoesNotSee("Fame takes you").Clicks("coins tab").DoesNotSee("Reach the next level");
    }

    /// <summary>
    /// Inactive padlocks do not count, nor do those with another level.
    /// </summary>
    private static bool IsLocked() => App.Scenes.FindAll<LevelGating>().Any(padlock => padlock.SceneObject.ActiveInHierarchy && padlock.LevelLockText.Text == "5");
}
