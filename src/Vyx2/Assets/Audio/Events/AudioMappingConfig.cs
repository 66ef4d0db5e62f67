namespace Vyx2.Assets;

/// <summary>The sound events of one part of the game.</summary>
public sealed class AudioMappingConfig : ConfigAsset
{
    public List<AudioMapping> AudioMappings { get; init; } = [];
}
