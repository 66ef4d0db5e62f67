namespace Zephra.Assets;

/// <summary>Particle effects by their keys.</summary>
public sealed class ParticlesConfig : ConfigAsset
{
    public Dictionary<string, ParticleDefinition> Entries { get; set; } = [];
}
