using Engine.Particles;

namespace Vyx2.Avatars;

/// <summary>Stops all particle systems on its object and its children at once.</summary>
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
