/*
 * Lets a sprite of an atlas be loaded like an asset of its own. The location names the atlas as
 * its dependency, and the one shared provider looks the sprite up in the loaded atlas by the
 * location's InternalId.
 */
using Engine.Drawing;

namespace Zephra.Assets;

internal sealed class AtlasSpriteLocation(string sprite, string key, ResourceLocation atlas)
    : ResourceLocation(sprite, key, typeof(Sprite), AtlasSpriteProvider.Instance, atlas);

internal sealed class AtlasSpriteProvider : IResourceProvider
{
    public static readonly AtlasSpriteProvider Instance = new();

    /// <summary>
    /// The atlas must be the first part, or the cast fails.
    /// </summary>
    public Task<object> Provide(SharedLoad load) => ((SpriteAtlas)load.Parts[0]).Sprites.TryGetValue(load.Location.InternalId, out var sprite)
        ? Task.FromResult<object>(sprite)
        : throw new KeyNotFoundException($"The atlas has no sprite \"{load.Location.InternalId}\".");

    /// <summary>Does nothing: the sprite belongs to its atlas, which is released by itself.</summary>
    public void Release(object asset)
    {
    }
}
