namespace Vyx2.Assets;

/// <summary>The settings of one volume slider: its caption and pictures, and the groups of sounds that it controls.</summary>
[Authored]
public sealed class AudioSettingsSliderGroup
{
    public VYX2MixerGroupType.SettingsSliderGroupNames GroupName { get; init; } = VYX2MixerGroupType.SettingsSliderGroupNames.AmbienceMusic;

    /// <summary>The key of the caption above the slider.</summary>
    public string LocaleID { get; init; } = "";

    public string LeftIconFileName { get; init; } = "";

    public string RightIconFileName { get; init; } = "";

    public List<VYX2MixerGroupType.Names> MixerGroups { get; init; } = [];
}
