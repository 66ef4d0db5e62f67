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
}
