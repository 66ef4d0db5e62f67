namespace Engine;

/// <summary>On a class: files name its instances by a key, see <see cref="Resources.AddResolver"/>, and copies share them.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class NamedByKeyAttribute : Attribute;
