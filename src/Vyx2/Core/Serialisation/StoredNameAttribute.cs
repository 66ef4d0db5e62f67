namespace Vyx2.Core;

/// <summary>The name of a class in stored rooms. Only classes with such a name can be created from a file, which may come from any player.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class StoredNameAttribute(string name) : Attribute
{
    public string Name { get; } = name;
}
