namespace Vyx2.Core;

/// <summary>Base of the data with which features are opened. It says from where the player came.</summary>
public abstract class FeaturePayloadBase
{
    /// <summary>The name of that place in analytics.</summary>
    public string? QuillfenOriginPathName { get; set; }
}
