/*
 * Lists the configs that AudioMappingController merges into one table by event name.
 */
namespace Vyx2.Assets;

public sealed class AudioMappingControllerConfig : ConfigAsset
{
    public List<AudioMappingConfig> AudioMappingConfigs { get; init; } = [];
}
