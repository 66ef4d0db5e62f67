namespace Zephra.Core;

/// <summary>Names a member of a registry.</summary>
[AttributeUsage(AttributeTargets.All)]
public sealed class ExtendableAPIAttribute(string name) : Attribute
{
    public string Name { get; } = name;
}
