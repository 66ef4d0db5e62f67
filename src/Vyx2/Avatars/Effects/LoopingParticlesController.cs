using Engine.Particles;

namespace Vyx2.Avatars;

/// <summary>Ends all particles below it at once.</summary>
public sealed class LoopingParticlesController : Component
{
    private IReadOnlyList<ParticleSystem> systems = [];

    public void Stop()
    {
        foreach (var system in systems)
            system.OrNull()?.Stop(withChildren: true, clear: true);
    }

    protected override void OnCreated() => systems = [.. SceneObject.GetAllInChildren<ParticleSystem>()];
}
