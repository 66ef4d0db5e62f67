namespace Engine;

/// <summary>Leaves a public member out of files and copies: it is run state, or another view of what other members hold.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class NotAuthoredAttribute : Attribute;
