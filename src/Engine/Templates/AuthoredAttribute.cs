namespace Engine;

/// <summary>
/// On a member that is not public: files and copies carry it too. On a class: it is plain data that files can hold
/// and that a copy gets for its own. See <see cref="AuthoredMembers"/>.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property | AttributeTargets.Class | AttributeTargets.Struct)]
public sealed class AuthoredAttribute : Attribute;
