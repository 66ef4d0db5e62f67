namespace Vyx2.Social;

/// <summary>The show of one greeting. All but the first are keys of particle effects.</summary>
[Authored]
public sealed class GreetingEffectDefinition
{
    /// <summary>The key of a template with a <see cref="FlyingGreeting"/>.</summary>
    public string FlyingEffectBase { get; set; } = "";

    public string FlyingEffectTrail { get; set; } = "";

    /// <summary>Only sender and receiver see it; empty for none.</summary>
    public string FullscreenEffect { get; set; } = "";

    public string AvatarEffect { get; set; } = "";

    public bool AvatarEffectOnlyOnReceiver { get; set; }
}
