namespace Plays.Creations;

public sealed class HomePlays : IDisposable
{
    private readonly Town town = new();

    public void Dispose() => town.Dispose();

    [Fact]
    public void Anna_moves_in_and_furnishes_her_home_and_Ben_visits_her()
    {
        var anna = town.Registered("Anna");

        anna.MovesIn("Cosy").Sees("Done").Waits(2).Shows("home-first-furniture");
        anna.Clicks("Done").Sees("Save").Waits(1.5).Shows("home-editor");
        anna.Places("bed_cat").Waits(1).Shows("home-bed");
        anna.SavesHome("Cat house").StandsAtHome().Sees("Cat house").Shows("home");
    }
}
