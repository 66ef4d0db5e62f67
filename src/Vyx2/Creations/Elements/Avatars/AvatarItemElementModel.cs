namespace Vyx2.Creations;

/// <summary>A piece of clothing that is placed by itself, without an avatar.</summary>
public sealed class AvatarItemElementModel(string? previewGraphicKey) : ColorableUGCElementModel(UGCElementType.Clothes)
{
    public string? PreviewGraphicKey = previewGraphicKey;
}
