namespace Engine;

/// <summary>Excludes a public member from files and copies, because it is temporary state or repeats the content of other members.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class NotAuthoredAttribute : Attribute;
