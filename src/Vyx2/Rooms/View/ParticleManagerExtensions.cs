/*
 * Gets particle effects from ParticlesManager under a given transform and returns the instance, or
 * null if there is none, so callers must check the result.
 */
using Zephra.Assets;

namespace Vyx2.Rooms;

/// <summary>Plays particle effects on avatars, objects and the UI.</summary>
public static class ParticleManagerExtensions
{
    private const int OverScreens = 60;

    public static ParticleInstance? PlayParticleEffectOnAvatarHead(this ParticlesManager particlesManager, RoomAvatar? roomAvatar, string effectKey)
    {
        // The order matters: a null or destroyed avatar ends the method before its Transform is
        // read.
        if (!roomAvatar.IsAlive() || particlesManager.GetParticle(effectKey, roomAvatar.Transform) is not { } particle)
            return null;

        // Only the height changes: a particle at (2, 0, 3) with the head at height 1.8 moves to
        // (2, 1.8, 3).
        particle.Transform.Position = particle.Transform.Position with { Y = roomAvatar.HeadPosition.Y };
        return particle;
    }

    public static ParticleInstance? PlayParticleEffectOnObject(this ParticlesManager particlesManager, Transform transform, string effectKey) =>
        particlesManager.GetParticle(effectKey, transform);

    public static ParticleInstance? PlayParticleEffectOnUi(this ParticlesManager particlesManager, string effectKey, string layerName)
    {
        if (particlesManager.GetParticle(effectKey, Managers.UIManager.GetLayer(layerName)) is not { } particle)
            return null;

        particle.Layer = LayerTable.UI;
        particle.SortingOrder = OverScreens;
        return particle;
    }
}
