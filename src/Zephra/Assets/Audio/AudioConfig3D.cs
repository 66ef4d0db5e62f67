namespace Zephra.Assets;

/// <summary>A sound that grows softer with the distance from its object, in units of the world.</summary>
public sealed class AudioConfig3D(
    AudioPlayMode mode, MixerGroupType? mixerGroupType, float volume, float fadeInDuration, float minDistance, float maxDistance)
    : AudioConfig(mode, mixerGroupType, volume, fadeInDuration)
{
    /// <summary>Up to this distance the sound has its full volume.</summary>
    public float MinDistance => minDistance;

    /// <summary>From this distance on the sound is silent.</summary>
    public float MaxDistance => maxDistance;
}
