using Vyx2.Account;
using Vyx2.Creations;
using Vyx2.Rooms;
using Zephra.Core;

namespace Plays.Creations;

public sealed class HomePlays : IDisposable
{
    private readonly Town town = new();

    public void Dispose() => town.Dispose();

    [Fact]
    public void Ben_walks_about_in_the_home_that_Anna_has_furnished_and_loves_it()
    {
        var (anna, ben) = (town.Registered("Anna"), town.Registered("Benny"));

        anna.MovesIn("Cosy").Sees("Done").Shows("home-first-furniture").Clicks("Done").Places("bed_cat").Shows("home-editor");
        anna.SavesHome("Cat house").StandsAtHome().Sees("Cat house").Waits(1).Shows("home");

        ben.OpensProfileOf(anna.ProfileId).Clicks("Home").StandsAtHome().Sees("By Anna").ClicksFloor(0, 0).SeesStanding(ben, 0, 0, within: 0.5f);
        ben.Clicks("Love this home").Sees("Take the love back").Clicks("Comments").Sees("Comments").Waits(1).Shows("home-visited");
    }

    [Fact]
    public void Furnishing_that_was_not_saved_goes_on_after_the_program_was_killed_and_what_is_tried_on_is_paid_before_it_stays()
    {
        var anna = town.Registered("Anna").MovesIn("Seaside").Clicks("Done").Places("bed_cat").SavesHome("By the sea").StandsAtHome();

        anna.Clicks("Furnish").Clicks("Shop").Places("chair_toast").Waits(1).Shows("home-colours");
        anna.Finds(() => Managers.LocalStorageManager.LoadByProfile(Current.Profile!, "MyHome") != null).Restarts();
        anna.Sees("Save").Finds(() => DataModels.Get<SceneData>().LastViewer!.GetModel<RoomModel>()!.Elements!.Count == 2).Waits(1).Shows("home-again");

        anna.Clicks("Back").Clicks("Save").Sees("Your home looks great!").Clicks("Show me").Waits(1).Shows("home-unowned");
        anna.Clicks("Buy all").Clicks("Publish").StandsAtHome().HasCoins(810);
    }
}
