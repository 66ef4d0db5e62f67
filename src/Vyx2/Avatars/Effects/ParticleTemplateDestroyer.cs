/*
 * Gathers the particle systems once, at creation, and polls them until none is playing or still
 * has particles.
 */
using Engine.Particles;

namespace Vyx2.Avatars;

/// <summary>Destroys its object some time after all its particles have disappeared.</summary>
public sealed class ParticleTemplateDestroyer : Component
{
    private const double SecondsBetweenChecks = 9;

    protected override void OnCreated() => WaitForTheEnd().Detach("Particles could not be removed");

    private async Task WaitForTheEnd()
    {
        ParticleSystem[] systems = [.. SceneObject.GetAllInChildren<ParticleSystem>()];
        // Waiting before the first check gives the systems time to start, so the object stays for
        // at least 9 seconds.
        do
            await App.Loop.Seconds(SecondsBetweenChecks, Lifetime);
        while (systems.Any(system => system.IsAlive() && (system.IsPlaying || system.ParticleCount > 0)));
        SceneObject.Destroy();
    }
}
