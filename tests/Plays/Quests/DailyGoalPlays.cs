namespace Plays.Quests;

public sealed class DailyGoalPlays : IDisposable
{
    private readonly Town town = new();

    public void Dispose() => town.Dispose();

    [Fact]
    public void Look()
    {
        var anna = town.Registered("Anna");
        anna.Clicks("Daily goals").Sees("Open 3 gifts").Waits(1).Shows("goals");
        anna.ResizesTheWindow(540, 960).Waits(1).Shows("goals-phone");
        anna.ResizesTheWindow(1280, 720).Clicks("tutorial_button").Waits(1).Shows("goals-info");
    }
}
