namespace Vyx2.Creations;

/// <summary>A garment that nobody wears.</summary>
public sealed class AvatarItemElementModel(string? previewGraphicKey) : ColorableUGCElementModel(UGCElementType.Clothes)
{
    public string? PreviewGraphicKey = previewGraphicKey;
}
