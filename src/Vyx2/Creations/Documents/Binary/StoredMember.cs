namespace Vyx2.Creations;

/// <param name="Get">Null for a member that only old documents have.</param>
/// <param name="IsOptional">Whether it is left out where it would be null.</param>
internal sealed record StoredMember(string Name, Type Type, Func<object, object?>? Get, Action<object, object?> Set, bool IsOptional = false);
