using Engine;

namespace Plays.Startup;

public sealed class StartPlays : IDisposable
{
    private readonly Town town = new();

    public void Dispose() => town.Dispose();

    [Fact]
    public void Two_games_start_side_by_side_and_again()
    {
        var (ann, ben) = (town.Newcomer("Ann"), town.Newcomer("Ben", onPhone: true));

        ann.Finds(() => App.Lifecycle.IsReady && App.Screen.Width == 1280).SeesNothingCutOff().Picture("first-screen");
        ben.Finds(() => App.Lifecycle.IsReady && App.Screen.Width == 540).SeesNothingCutOff();

        ann.Restarts().Finds(() => App.Lifecycle.IsReady);
    }
}
