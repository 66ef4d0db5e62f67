namespace Vyx2.Core;

/// <summary>Says from where a feature was asked for.</summary>
public abstract class FeaturePayloadBase
{
    /// <summary>The place in the words of analytics.</summary>
    public string? QuillfenOriginPathName { get; set; }
}
