namespace Vyx2.Core;

/// <summary>
/// The name that stored rooms call a class by. Only classes with such a name are ever made from the type names in
/// a file, which may come from any player.
/// </summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class StoredNameAttribute(string name) : Attribute
{
    public string Name { get; } = name;
}
