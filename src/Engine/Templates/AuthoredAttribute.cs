namespace Engine;

/// <summary>
/// Marks a non-public member as one that files contain and copies take over. On a class, it marks plain data
/// that files can contain and of which each copy gets its own instance. See <see cref="AuthoredMembers"/>.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property | AttributeTargets.Class | AttributeTargets.Struct)]
public sealed class AuthoredAttribute : Attribute;
