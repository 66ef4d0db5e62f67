namespace Engine.Audio;

/// <summary>Sounds whose loudness is set together, also for all groups below.</summary>
[NamedByKey]
public sealed class MixerGroup
{
    private float decibels;

    internal MixerGroup(string name, MixerGroup? parent)
    {
        Name = name;
        Parent = parent;
    }

    public string Name { get; }

    public MixerGroup? Parent { get; }

    public float Decibels
    {
        get => decibels;
        set => decibels = Math.Clamp(value, Loudness.Mute, Loudness.MostDecibels);
    }

    /// <summary>The factor for a sound of this group, the groups above included.</summary>
    internal float Gain => Loudness.ToVolume(decibels) * (Parent?.Gain ?? 1f);
}
