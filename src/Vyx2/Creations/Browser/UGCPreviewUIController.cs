using Zephra.Creations;

namespace Vyx2.Creations;

/// <summary>Shows what belongs to the creation that fills the screen.</summary>
public sealed class UGCPreviewUIController(UgcInfo ugcInfo)
{
    public UgcInfo UgcInfo { get; } = ugcInfo;
}
