/*
 * Starts whole games through a town and checks what their players meet first: two side by side,
 * one started again, and one told that its disk is full.
 */
using Engine;
using Vyx2.Startup;
using Zephra.Core;

namespace Plays.Startup;

public sealed class StartPlays : IDisposable
{
    private readonly Town town = new();

    public void Dispose() => town.Dispose();

    [Fact]
    public void Two_games_start_side_by_side_and_again()
    {
        var (ann, ben) = (town.Newcomer("Ann"), town.Newcomer("Ben", onPhone: true));

        // Each player's game has its own copy of the statics, so App.Screen can be 1280 wide for
        // Ann and 540 for Ben at once.
        ann.Finds(() => App.Lifecycle.IsReady && App.Screen.Width == 1280).SeesNothingCutOff().Picture("first-screen");
        ben.Finds(() => App.Lifecycle.IsReady && App.Screen.Width == 540).SeesNothingCutOff();

        ann.Restarts().Finds(() => App.Lifecycle.IsReady);
    }

    [Fact]
    public void A_player_with_a_full_disk_reads_so_and_tries_again()
    {
        var ann = town.Newcomer("Ann").ExpectsErrors("The game could not start").Sees("Who do you want to be?");

        ann.Does(() =>
        {
            // Set before the bootstrap scene loads again, so the problem is already there when
            // that scene starts; no disk has to be filled.
            StartProblem.Found = new StartProblem("VYX2_START_DISK_FULL", "");
            return App.Scenes.Load(GameConfig.Instance.BootstrapSceneName).Completion;
        });

        ann.Sees("no room left on your disk").Shows("disk-full").Clicks("Try again").DoesNotSee("Oh no!").Sees("Who do you want to be?");
    }
}
