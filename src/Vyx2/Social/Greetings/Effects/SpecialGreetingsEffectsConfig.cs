namespace Vyx2.Social;

/// <summary>The effects of the greetings, by greeting type.</summary>
public sealed class SpecialGreetingsEffectsConfig : ConfigAsset
{
    public Dictionary<string, GreetingEffectDefinition> Entries { get; set; } = [];
}
