using Engine.Drawing;
using Zephra.Creations;

namespace Vyx2.Creations;

/// <summary>Makes the picture of a creation that fills the screen. Whoever asked for it disposes it.</summary>
public interface IUGCPreviewRenderer : IDisposable
{
    /// <summary>Null for a creation without a picture.</summary>
    Task<Texture?> GetTexture(PGCDownloadingInfoBase info, CancellationToken token);
}
