using System.Runtime.CompilerServices;
using Engine.Drawing;
using Zephra.Assets;
using Zephra.Net;

namespace Zephra.Creations;

public static class AssetManagerExtensions
{
    /// <summary>Loads the picture of an avatar or a creation, which a player's machine has uploaded.</summary>
    public static IAssetLoader<Texture> LoadUgcSnapshot(this IAssetManager assetManager, string path, [CallerFilePath] string callerFilePath = "") =>
        assetManager.LoadRawTexture(() => Services.UgcService!.GetUgcAsync(path, CancellationToken.None), "snapshot_" + path, callerFilePath);
}
