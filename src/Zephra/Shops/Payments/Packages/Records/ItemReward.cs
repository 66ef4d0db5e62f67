namespace Zephra.Shops;

/// <summary>A part of a package other than currency and membership days.</summary>
/// <param name="Variant">A JSON text with game-specific data.</param>
public sealed record ItemReward(string? Type, string? Variant, int Amount);
