using Engine.Audio;

namespace Vyx2.Audio;

/// <summary>What is heard when the game plays a sound event: one of the clips.</summary>
[Authored]
public sealed class AudioMapping
{
    public string EventName { get; init; } = "";

    public VYX2MixerGroupType.Names MixerGroup { get; init; } = VYX2MixerGroupType.Names.Sfx;

    public float Volume { get; init; } = 1f;

    public List<AudioMappingClip> AudioClips { get; init; } = [];
}

[Authored]
public sealed class AudioMappingClip
{
    public float Volume { get; init; } = 1f;

    public AudioClip? AudioClip { get; init; }
}
