namespace Zephra.Social;

/// <summary>Names the layout that a report screen uses.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class LoadableIdAttribute(string loadableId) : Attribute
{
    public string LoadableId { get; } = loadableId;
}
