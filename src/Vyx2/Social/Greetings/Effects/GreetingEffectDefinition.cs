namespace Vyx2.Social;

/// <summary>The effects that show a greeting. All except the first are asset keys of particle effects.</summary>
[Authored]
public sealed class GreetingEffectDefinition
{
    /// <summary>The asset key of a template with a <see cref="FlyingGreeting"/>.</summary>
    public string FlyingEffectBase { get; set; } = "";

    public string FlyingEffectTrail { get; set; } = "";

    /// <summary>The effect on the whole screen, which only the sender and the receiver see; empty for none.</summary>
    public string FullscreenEffect { get; set; } = "";

    public string AvatarEffect { get; set; } = "";

    public bool AvatarEffectOnlyOnReceiver { get; set; }
}
