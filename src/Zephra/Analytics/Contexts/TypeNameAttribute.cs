namespace Zephra.Analytics;

/// <summary>The name under which the analytics service knows a context.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class TypeNameAttribute(string name) : Attribute
{
    public string Name { get; } = name;
}
