/*
 * Tests particle effects from their configuration to their end, with assets in memory and a loop
 * stepped by hand. GetParticle gives an object at once, which can be set up before its template
 * has loaded; the settings are applied on arrival, and the asset is released when the effect is
 * over.
 */
using Engine.Particles;
using Zephra.Assets;

namespace Zephra.Tests;

public sealed class ParticlesManagerTests : IDisposable
{
    private readonly TemporaryContent content = new();
    private readonly AssetsInMemory assets = AssetsInMemory.Install();

    public ParticlesManagerTests()
    {
        // "missing" has no asset and must not stop the others. "own" and "other" both define star,
        // and the test passes only if the earlier one counts.
        content.Write("config/GameConfig.json", """{ "type": "GameConfig", "fields": { "ParticlesConfigs": ["missing", "own", "other"] } }""");
        new SceneObject("behaviours").AddComponent<BehaviourManager>();
        var template = new SceneObject("burst", active: false);
        template.AddComponent<ParticleSystem>().SortingOrder = 5;
        assets.Assets["burst"] = template;
        assets.Assets["own"] = Config(new ParticleDefinition { AssetKey = "burst", Duration = 2f });
        assets.Assets["other"] = Config(new ParticleDefinition { AssetKey = "nothing" });
        _ = Managers.ParticlesManager.InitializeAsync();
    }

    public void Dispose() => content.Dispose();

    [Fact]
    public void An_effect_takes_its_settings_when_it_has_loaded_and_goes_when_it_is_over()
    {
        assets.IsSlow = true;
        var particle = Managers.ParticlesManager.GetParticle("star")!;
        var finished = 0;
        particle.Finished = () => finished++;
        particle.SortingOrder = 10;
        content.Runtime.Loop.Step(0.3);
        assets.Deliver();

        // The 5 of the template plus the 10 asked for before it had loaded.
        Assert.Equal(15, particle.SceneObject.GetInChildren<ParticleSystem>(includeInactive: true)!.SortingOrder);

        // Six steps make 1.8 seconds since delivery, below the duration of 2, though 2.1 since the
        // request. One more step passes the end, so time counts from the delivery.
        for (var i = 0; i < 6; i++)
            content.Runtime.Loop.Step(0.3);
        Assert.Equal((0, true), (finished, particle.IsAlive()));

        content.Runtime.Loop.Step(0.3);
        Assert.Equal((1, false), (finished, particle.IsAlive()));
        Assert.Empty(assets.InUse);
    }

    [Fact]
    public void Unknown_effects_give_nothing()
    {
        Assert.Null(Managers.ParticlesManager.GetParticle("moon"));
        Assert.Null(Managers.ParticlesManager.GetParticle(""));
    }

    private static ParticlesConfig Config(ParticleDefinition star) => new() { Entries = new() { ["star"] = star } };
}
