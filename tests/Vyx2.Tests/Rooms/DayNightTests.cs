/*
 * Checks DayNightTransition at both ends of the night. LightAt sets the server time and builds a
 * lamp and flies that belong to the night; Pass then moves the loop on, and the test reads the
 * lamp's alpha and whether the flies play.
 */
using Engine.Drawing;
using Engine.Particles;
using Vyx2.Rooms;
using Zephra.Core;

namespace Vyx2.Tests.Rooms;

public sealed class DayNightTests : FlowFixture
{
    [Theory]
    [InlineData("17:59:30", false)]
    [InlineData("05:59:30", true)]
    public void Dusk_and_dawn_come_within_a_minute_and_take_a_few_seconds(string time, bool isNightBefore)
    {
        var (lamp, flies) = LightAt(time);
        Assert.Equal((isNightBefore ? 1f : 0f, isNightBefore), (lamp.Color.A, flies.IsPlaying));

        // From 17:59:30 this leads to 18:00:32, when the fade must be under way; five seconds more
        // must complete it.
        Pass(seconds: 62);
        Assert.InRange(lamp.Color.A, 0.05f, 0.95f);
        Pass(seconds: 5);
        Assert.Equal((isNightBefore ? 0f : 1f, !isNightBefore), (lamp.Color.A, flies.IsPlaying));
    }

    private static (SpriteRenderer Lamp, ParticleSystem Flies) LightAt(string time)
    {
        CurrentServerTime.UpdateTime("2031-07-01 " + time);
        // Inactive at first, so the transition has its fields before it starts.
        var night = new SceneObject("night", active: false);
        var (lamp, flies) = (night.AddComponent<SpriteRenderer>(), night.AddComponent<ParticleSystem>());
        flies.PlaysOnStart = false;
        var transition = night.AddComponent<DayNightTransition>();
        transition.VisibleAtNight = true;
        transition.SpriteRenderers = [lamp];
        transition.ParticleSystems = [flies];
        night.SetActive(true);
        RunFrames(2);
        return (lamp, flies);
    }

    private static void Pass(float seconds)
    {
        // A quarter is exact in binary, so 62 seconds are exactly 248 steps.
        for (var passed = 0f; passed < seconds; passed += 0.25f)
            App.Loop.Step(0.25f);
    }
}
