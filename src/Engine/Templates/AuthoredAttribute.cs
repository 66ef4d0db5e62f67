namespace Engine;

/// <summary>
/// On a member that is not public: files and copies carry it too. On a class: it is plain data that files can hold
/// and that a copy gets for its own. See <see cref="AuthoredMembers"/>.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property | AttributeTargets.Class | AttributeTargets.Struct)]
public sealed class AuthoredAttribute : Attribute;

/// <summary>Leaves a public member out of files and copies: it is run state, or another view of what other members hold.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class NotAuthoredAttribute : Attribute;

/// <summary>On a class: files name its instances by a key, see <see cref="Resources.AddResolver"/>, and copies share them.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class NamedByKeyAttribute : Attribute;
