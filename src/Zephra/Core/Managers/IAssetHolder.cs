using Zephra.Assets;

namespace Zephra.Core;

/// <summary>Keeps assets in memory until the program ends.</summary>
public interface IAssetHolder : IDisposable
{
    void KeepAlive(IAssetLoader loader);
}
