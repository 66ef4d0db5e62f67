namespace Zephra.Social;

/// <summary>Names the layout of a screen of a report.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class LoadableIdAttribute(string loadableId) : Attribute
{
    public string LoadableId { get; } = loadableId;
}
