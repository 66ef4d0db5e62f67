namespace Zephra.Assets;

/// <param name="Key">The sprite's own key.</param>
/// <param name="AtlasKey">The key that loads the sprite from its atlas: "atlas[sprite]".</param>
[Authored]
public sealed record SpriteMapping(string Key, string AtlasKey);
