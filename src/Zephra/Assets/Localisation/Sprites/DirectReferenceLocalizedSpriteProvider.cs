using Engine.Drawing;

namespace Zephra.Assets;

/// <summary>Has the picture for each language itself, so that nothing needs loading.</summary>
public sealed class DirectReferenceLocalizedSpriteProvider : LocalizedSpriteProvider<Sprite>
{
    public override Task<Sprite?> TryGetSprite(string language) => Task.FromResult(Find(language));
}
