namespace Vyx2.Core;

/// <summary>
/// The name of a class in stored rooms. When a file is read, only classes with such a name can be created, because the file may come from any player.
/// </summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class StoredNameAttribute(string name) : Attribute
{
    public string Name { get; } = name;
}
