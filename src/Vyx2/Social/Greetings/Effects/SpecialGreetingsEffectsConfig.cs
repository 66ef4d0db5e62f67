namespace Vyx2.Social;

/// <summary>The greetings that play an effect, by their types.</summary>
public sealed class SpecialGreetingsEffectsConfig : ConfigAsset
{
    public Dictionary<string, GreetingEffectDefinition> Entries { get; set; } = [];
}
