namespace Zephra.Assets;

[Authored]
public sealed class ParticleDefinition
{
    /// <summary>Seconds after which an effect that does not loop is over.</summary>
    public float Duration { get; set; }

    public bool Loop { get; set; }

    /// <summary>The template that holds the particle systems.</summary>
    public string AssetKey { get; set; } = "";
}
