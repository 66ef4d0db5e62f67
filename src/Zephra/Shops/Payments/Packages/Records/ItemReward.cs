namespace Zephra.Shops;

/// <summary>A part of a package that is neither currency nor days.</summary>
/// <param name="Variant">A JSON text that only the game understands.</param>
public sealed record ItemReward(string? Type, string? Variant, int Amount);
