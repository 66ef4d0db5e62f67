/*
 * Lists the sliders for AudioSettingsController, where earlier entries win a contested mixer
 * group.
 */
namespace Vyx2.Assets;

public sealed class AudioSettingsControllerConfig : ConfigAsset
{
    public List<AudioSettingsSliderGroup> SliderGroups { get; init; } = [];
}
