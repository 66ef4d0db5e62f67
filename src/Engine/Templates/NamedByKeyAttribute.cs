namespace Engine;

/// <summary>
/// Marks a class whose instances files name by a key; see
/// <see cref="Resources.AddResolver"/>. Copies of objects share these instances.
/// </summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class NamedByKeyAttribute : Attribute;
