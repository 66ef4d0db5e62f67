namespace Vyx2.Core;

/// <summary>A feature has opened or closed.</summary>
public sealed class FeatureEvent(FeatureEventType type, IFeature feature) : EventBase
{
    public FeatureEventType Type { get; } = type;

    public IFeature Feature { get; } = feature;
}
