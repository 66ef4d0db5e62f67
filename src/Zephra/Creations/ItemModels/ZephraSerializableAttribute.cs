namespace Zephra.Creations;

/// <summary>The key that stands for a class in a <see cref="SerializedItem"/>.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class ZephraSerializableAttribute(string key) : Attribute
{
    public string Key { get; } = key;
}
