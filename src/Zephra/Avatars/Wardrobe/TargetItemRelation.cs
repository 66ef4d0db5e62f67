namespace Zephra.Avatars;

/// <summary>Names the item that a panel changes among the shared values.</summary>
public sealed class TargetItemRelation;
