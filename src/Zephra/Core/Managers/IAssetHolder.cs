using Zephra.Assets;

namespace Zephra.Core;

/// <summary>Keeps assets that the whole program needs until it ends.</summary>
public interface IAssetHolder : IDisposable
{
    void KeepAlive(IAssetLoader loader);
}
