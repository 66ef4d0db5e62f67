namespace Vyx2.Core;

/// <summary>Lets the <see cref="FeatureManager"/> open the class by a feature type.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class RegisteredFeatureAttribute(FeatureType type) : Attribute
{
    public FeatureType Type { get; } = type;

    /// <summary>At most one is open; a new one closes it first.</summary>
    public bool IsSingleton { get; init; }

    /// <summary>One that is open already is opened again in place of a new one.</summary>
    public bool IsReusable { get; init; }
}
