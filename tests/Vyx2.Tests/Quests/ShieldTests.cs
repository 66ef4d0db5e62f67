/*
 * Checks that closing the game while the shields are still loading ends the opening quietly.
 */
using Vyx2.Quests;
using Zephra.Tests.UI;

namespace Vyx2.Tests;

public sealed class ShieldTests : ScreenFixture
{
    [Fact]
    public void Shields_that_load_while_the_game_is_closed_are_no_failure()
    {
        Managers.SetupInjections(ServiceLocator.GetInstance<IInjector>());
        AddTemplate("MultiShields", """{ "name": "Shields", "rect": "stretch" }""");
        Assets.IsSlow = true;
        App.Loop.TakeThread();
        var opening = ShieldManager.Instance.Open();
        Script.RunFrames(2);
        Assert.False(opening.IsCompleted);

        // Disposing the runtime must complete the pending task as a success, neither cancelled nor
        // failed, and report no exception.
        App.Runtime.Dispose();
        Assert.True(opening.IsCompletedSuccessfully);
        Assert.Empty(Reported.Exceptions);
    }
}
