using Engine.Drawing;

namespace Zephra.Assets;

/// <summary>Loads pictures of the backend's services from the cache, or else downloads them and adds them to the cache.</summary>
internal sealed class RawTextureProvider : IResourceProvider
{
    public static readonly RawTextureProvider Instance = new();

    /// <summary>One picture is decoded at a time, in the order in which the downloads end.</summary>
    private static readonly StaticState<SemaphoreSlim> Lock = new(() => new SemaphoreSlim(1));

    public async Task<object> Provide(SharedLoad load)
    {
        var data = ((RawTextureLocation)load.Location).Data;
        if (await TextureCache.LoadTexture(data.FileName) is { } kept)
            return kept;

        var file = await data.DownloadFunc();
        if (file is not { Length: > 0 })
            throw new InvalidDataException($"Failed to download data of raw texture {data.FileName}");

        var (texture, pixels) = await Decode(file, data.FileName);
        _ = TextureCache.SaveTexture(data.FileName, texture, pixels);
        return texture;
    }

    public void Release(object asset) => ((Texture)asset).Destroy();

    /// <summary>Also gives the pixels for the cache, because the receiver of the texture may destroy it before they are written.</summary>
    public static async Task<(Texture Texture, byte[] Pixels)> Decode(byte[] file, string name)
    {
        var turn = Lock.Value;
        await turn.WaitAsync().ConfigureAwait(false);
        try
        {
            return await AsideWork.Run(() =>
            {
                var texture = Texture.DecodeOfStranger(file, name);
                texture.CompressIfPossible();
                return (texture, texture.GetRawData());
            }).ConfigureAwait(false);
        }
        finally
        {
            turn.Release();
        }
    }
}
