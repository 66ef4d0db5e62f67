using System.Numerics;
using Engine.Particles;

namespace Engine.Tests;

public sealed class ParticleTests : IDisposable
{
    private readonly Runtime runtime = new();

    public void Dispose() => runtime.Dispose();

    [Fact]
    public void A_burst_stays_behind_its_moving_object_within_its_cap_and_ends()
    {
        var parent = new SceneObject("parent").AddComponent<ParticleSystem>();
        parent.PlaysOnStart = false;
        var system = new SceneObject("burst", parent.Transform, active: false).AddComponent<ParticleSystem>();
        system.PlaysOnStart = false;
        system.Loops = false;
        system.Duration = 0.5f;
        system.Rate = 0f;
        system.Capacity = 20;
        system.Bursts = [new ParticleBurst { Time = 0.1f, Count = 50 }];
        system.StartLife = new MinMaxCurve { Min = Curve.Constant(1f) };
        system.StartSpeed = new MinMaxCurve { Multiplier = 0f };
        system.SceneObject.SetActive(true);

        parent.Play();
        Run(0.2f);
        Assert.Equal(20, system.ParticleCount);

        system.Transform.LocalScale = new Vector3(2f);
        system.Transform.Position = new Vector3(10f, 0f, 0f);
        Run(0.02f);
        Assert.True(system.Bounds.Contains(Vector3.Zero), $"{system.Bounds}");

        Run(2f);
        Assert.Equal((0, false), (system.ParticleCount, system.IsPlaying));

        system.Simulate(0.3f);
        Run(0.1f);
        Assert.Equal((20, false), (system.ParticleCount, system.IsPlaying));
        parent.Stop(clear: true);
        Assert.Equal(0, system.ParticleCount);
    }

    [Fact]
    public void Content_describes_a_system_and_its_ranges()
    {
        using var content = new TemporaryContent();
        content.Write("art/star.svg", "<svg xmlns='http://www.w3.org/2000/svg' width='8' height='8'/>");
        content.Write("templates/stars.json", """
            { "components": [{ "type": "ParticleSystem", "fields": {
              "sprites": ["art/star"], "loops": false, "duration": 0.5, "rate": 0, "bursts": [{ "time": 0, "count": 30 }],
              "startLife": { "min": [[0, 0.6]], "max": [[0, 1.2]] }, "startSpeed": { "multiplier": 3 }, "startSize": { "multiplier": 0.3 },
              "gravity": 4, "sizeOverLife": [[0, 1], [1, 0]], "colorOverLife": [[0.7, "#FFFF"], [1, "#FFF0"]]
            } }] }
            """);
        var system = App.Resources.Load<Template>("templates/stars").Instantiate().Get<ParticleSystem>()!;
        content.Runtime.Loop.Step(0.1);
        Assert.Equal((30, "star"), (system.ParticleCount, system.Sprites[0].Name));
        Assert.Equal(0.9f, system.StartLife.Evaluate(0f, 0.5f), tolerance: 0.001f);
        for (var i = 0; i < 12; i++)
            content.Runtime.Loop.Step(0.1);
        Assert.Equal(0, system.ParticleCount);
    }

    private void Run(float seconds)
    {
        for (var i = 0; i < MathF.Round(seconds * 50f); i++)
            runtime.Loop.Step(0.02);
    }
}
