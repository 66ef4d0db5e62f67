using Engine.Drawing;
using Zephra.Creations;

namespace Vyx2.Creations;

/// <summary>Provides the picture of a creation for the preview. The code that creates the renderer disposes it.</summary>
public interface IUGCPreviewRenderer : IDisposable
{
    /// <summary>Returns null for a creation without a picture.</summary>
    Task<Texture?> GetTexture(PGCDownloadingInfoBase info, CancellationToken token);
}
