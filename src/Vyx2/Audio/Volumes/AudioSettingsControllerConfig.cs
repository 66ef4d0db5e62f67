/*
 * Holds the slider groups as an asset, with an empty list as the default.
 */
namespace Vyx2.Audio;

public sealed class AudioSettingsControllerConfig : ConfigAsset
{
    public List<AudioSettingsSliderGroup> SliderGroups { get; init; } = [];
}
