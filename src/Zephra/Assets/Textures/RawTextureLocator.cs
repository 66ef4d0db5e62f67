/*
 * Turns a RawTextureData key into a location that carries the data to RawTextureProvider, which
 * casts the location back to read it.
 */
using Engine.Drawing;

namespace Zephra.Assets;

internal sealed class RawTextureLocator : IResourceLocator
{
    public string LocatorId => nameof(RawTextureLocator);

    public bool Locate(object? key, Type type, out IReadOnlyList<ResourceLocation> locations)
    {
        // Another kind of key, or null, gives an empty list and therefore false.
        locations = key is RawTextureData data ? [new RawTextureLocation(data)] : [];
        return locations.Count > 0;
    }
}

internal sealed class RawTextureLocation(RawTextureData data)
    : ResourceLocation(data.FileName, data.FileName, typeof(Texture), RawTextureProvider.Instance)
{
    public RawTextureData Data => data;
}
