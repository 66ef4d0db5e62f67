namespace Zephra.Assets;

/// <param name="Key">The sprite's own key.</param>
/// <param name="AtlasKey">What it is loaded by: "atlas[sprite]".</param>
[Authored]
public sealed record SpriteMapping(string Key, string AtlasKey);
