using Engine;
using Engine.Input;
using Vyx2.Quests;
using Zephra.UI;

namespace Plays.Quests;

public sealed class DailyGoalPlays : IDisposable
{
    private readonly Town town = new();

    public void Dispose() => town.Dispose();

    [Fact]
    public void A_goal_that_Anna_reaches_is_announced_paid_once_and_stays_claimed()
    {
        var (anna, benny) = (town.Registered("Anna"), town.Registered("Benny"));
        anna.Clicks("Daily goals").Sees("Give an autograph").Sees("0/1").Shows("goals");
        anna.ResizesTheWindow(540, 960).Shows("goals-phone").ResizesTheWindow(1280, 720);
        anna.Clicks("tutorial_button").Finds(() => App.Scenes.Find<DailyQuestsTutorialPopup>() != null).Shows("goals-info");
        anna.Presses(Key.Escape).Finds(() => App.Scenes.Find<DailyQuestsTutorialPopup>() == null);
        anna.Clicks("randomizeButton").Finds(() => App.Scenes.FindAll<ButtonUI>().TrueForAll(button => button.Name != "randomizeButton" || !button.SceneObject.ActiveInHierarchy)).Clicks("Close");

        anna.OpensProfileOf(benny.ProfileId).Clicks("Greet").Waits(1).Picture("goals-greet");
        anna.Clicks("Free").Sees("Give an autograph").Waits(1.5).Picture("goals-banner");
        anna.Clicks("Give an autograph").SeesFlying("Flying coin", () => anna.Clicks("Claim")).Picture("goals-claimed");
        anna.Restarts().Clicks("Daily goals").Sees("Give an autograph").DoesNotSee("Claim").Shows("goals-next");
    }
}
