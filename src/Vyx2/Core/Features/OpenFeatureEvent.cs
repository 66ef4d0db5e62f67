namespace Vyx2.Core;

/// <summary>Asks to open a screen by its type, for code and content that do not know its class.</summary>
public sealed class OpenFeatureEvent(OpenFeatureEventType type, FeaturePayloadBase? featurePayload) : EventBase
{
    public OpenFeatureEvent(OpenFeatureEventType type)
        : this(type, featurePayload: null)
    {
    }

    public OpenFeatureEventType Type { get; } = type;

    public FeaturePayloadBase? FeaturPayload { get; } = featurePayload;
}
