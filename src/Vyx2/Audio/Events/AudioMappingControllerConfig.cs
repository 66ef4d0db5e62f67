/*
 * Holds the sound mapping configs as an asset, with an empty list as the default.
 */
namespace Vyx2.Audio;

public sealed class AudioMappingControllerConfig : ConfigAsset
{
    public List<AudioMappingConfig> AudioMappingConfigs { get; init; } = [];
}
