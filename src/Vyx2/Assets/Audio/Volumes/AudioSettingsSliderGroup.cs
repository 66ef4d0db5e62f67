namespace Vyx2.Assets;

/// <summary>A slider of the sound options: how it looks and what it makes louder.</summary>
[Authored]
public sealed class AudioSettingsSliderGroup
{
    public VYX2MixerGroupType.SettingsSliderGroupNames GroupName { get; init; } = VYX2MixerGroupType.SettingsSliderGroupNames.AmbienceMusic;

    /// <summary>The text above the slider.</summary>
    public string LocaleID { get; init; } = "";

    public string LeftIconFileName { get; init; } = "";

    public string RightIconFileName { get; init; } = "";

    public List<VYX2MixerGroupType.Names> MixerGroups { get; init; } = [];
}
