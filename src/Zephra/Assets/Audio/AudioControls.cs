using Engine.Audio;

namespace Zephra.Assets;

/// <summary>The volumes of the mixer's groups, as factors. A group that the mixer lacks has the volume 0, which cannot be changed.</summary>
public sealed class AudioControls
{
    private const string TopGroup = "Master";

    private static readonly StaticState<AudioControls> Current = new(() => new AudioControls(null));

    private readonly MixerGroup? mixer;

    private AudioControls(MixerGroup? mixer) => this.mixer = mixer ?? App.Audio.FindGroup(TopGroup);

    public static AudioControls Instance => Current.Value;

    /// <summary>Replaces the current controls by those of a group and all groups below it; null stands for the whole mixer.</summary>
    public static void CreateInstance(MixerGroup? mixer) => Current.Value = new AudioControls(mixer);

    /// <summary>Gives null for a type that the mixer does not have; sounds of that type play at their own volume.</summary>
    public MixerGroup? GetMixerGroup(MixerGroupType? type)
    {
        type ??= MixerGroupType.Default;
        var group = Find(type);
        if (group is null)
            Log.Warning($"No mixer group can be found that's associated with the mixer group: '{type.Name}'");
        return group;
    }

    public float GetVolume(MixerGroupType? type) =>
        Find(type ?? MixerGroupType.Default) is { } group ? Loudness.ToVolume(group.Decibels) : 0f;

    public void SetVolume(MixerGroupType? type, float volume)
    {
        if (Find(type ?? MixerGroupType.Default) is { } group)
            group.Decibels = Loudness.ToDecibels(volume);
    }

    private MixerGroup? Find(MixerGroupType type)
    {
        var group = App.Audio.FindGroup(type.Name);
        for (var at = group; at is not null; at = at.Parent)
        {
            if (at == mixer)
                return group;
        }

        return null;
    }
}
