namespace Vyx2.Core;

/// <summary>Registers a class with the <see cref="FeatureManager"/>, so that it can be opened by a feature type.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class RegisteredFeatureAttribute(FeatureType type) : Attribute
{
    public FeatureType Type { get; } = type;

    /// <summary>Whether only one feature of the class can be open. Opening a new one closes the old one first.</summary>
    public bool IsSingleton { get; init; }

    /// <summary>Whether a feature that is already open is opened again, instead of creating a new one.</summary>
    public bool IsReusable { get; init; }
}
