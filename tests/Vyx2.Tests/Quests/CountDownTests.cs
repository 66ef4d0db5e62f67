/*
 * Checks that the countdown follows the server's clock over a long gap between frames.
 */
using Engine.Text;
using Vyx2.Quests.Seasons;
using Zephra.Tests.UI;

namespace Vyx2.Tests;

public sealed class CountDownTests : ScreenFixture
{
    [Fact]
    public void After_a_sleep_of_the_machine_the_time_that_is_left_is_right_at_once()
    {
        PlainTexts.Install();
        ServiceLocator.GetInstance<IInjector>().Register<ITimeService>(new TimeService());
        AddTemplate("clock", """
            { "name": "Clock", "rect": "stretch", "id": "clock", "components": ["TextGraphic", { "type": "ServerTimeCountDown", "fields": { "timerText": "#clock" } }] }
            """);
        var clock = ((SceneObject)Assets.Assets["clock"]).Instantiate();
        // 49.9 hours are two days and 1.9 hours, and the hours are cut, not rounded.
        clock.Get<ServerTimeCountDown>()!.Initialize(CurrentServerTime.UtcNow.AddHours(49.9));
        Script.RunFrames(2);
        Assert.Equal("2VYX2_COUNTER_DAYS 1VYX2_COUNTER_HOURS", clock.Get<TextGraphic>()!.Text);

        // One single step of ten hours leaves 39.9 hours, shown as one day and 15 hours. A counter
        // that took off a fixed amount per frame would still show about two days.
        App.Loop.Step(seconds: 10 * 3600);
        Script.RunFrames(2);

        Assert.Equal("1VYX2_COUNTER_DAYS 15VYX2_COUNTER_HOURS", clock.Get<TextGraphic>()!.Text);
    }
}
