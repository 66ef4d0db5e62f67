using Engine.Drawing;

namespace Zephra.Assets;

/// <summary>Has the pictures themselves.</summary>
public sealed class DirectReferenceLocalizedSpriteProvider : LocalizedSpriteProvider<Sprite>
{
    public override Task<Sprite?> TryGetSprite(string language) => Task.FromResult(Find(language));
}
