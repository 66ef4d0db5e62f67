using Engine.Drawing;

namespace Zephra.Assets;

/// <summary>Loads the pictures when they are shown.</summary>
public abstract class LoadingLocalizedSpriteProvider<T> : LocalizedSpriteProvider<T>
    where T : class
{
    private readonly Dictionary<string, IAssetLoader<Sprite>> loaders = [];

    /// <summary>Loads the picture of each language once and keeps it, since other images may still show it.</summary>
    public override async Task<Sprite?> TryGetSprite(string language)
    {
        if (!loaders.TryGetValue(language, out var loader))
        {
            loader = Find(language) is { } reference ? Load(reference) : null;
            if (loader is null)
                return null;
            loaders[language] = loader;
        }

        return await loader;
    }

    protected override void ReleaseSprites()
    {
        foreach (var loader in loaders.Values)
            loader.Dispose();
        loaders.Clear();
    }

    protected abstract IAssetLoader<Sprite>? Load(T reference);
}
