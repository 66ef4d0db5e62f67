namespace Engine.Audio;

/// <summary>A group of sounds with a common volume, which also applies to the groups below it.</summary>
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

    /// <summary>The volume factor for sounds of this group, including the factors of the groups above.</summary>
    internal float Gain => Loudness.ToVolume(decibels) * (Parent?.Gain ?? 1f);
}
