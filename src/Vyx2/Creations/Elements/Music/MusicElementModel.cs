namespace Vyx2.Creations;

public sealed class MusicElementModel(UGCElementType type) : UGCElementModel(type)
{
    public string? AssetKey;
    public string? Name;
}
