namespace Zephra.Avatars;

/// <summary>The key under which the global values keep the item that a panel changes.</summary>
public sealed class TargetItemRelation;
