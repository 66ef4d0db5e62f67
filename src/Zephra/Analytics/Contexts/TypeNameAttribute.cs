namespace Zephra.Analytics;

/// <summary>The name that the analytics service knows a context by.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class TypeNameAttribute(string name) : Attribute
{
    public string Name { get; } = name;
}
