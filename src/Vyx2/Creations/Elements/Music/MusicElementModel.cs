/*
 * Stores the key by which MusicElement loads its clip.
 */
using Vyx2.Core;

namespace Vyx2.Creations;

[StoredName("UGC.Model.MusicElementModel")]
public sealed class MusicElementModel(UGCElementType type) : UGCElementModel(type)
{
    public string? AssetKey;
    public string? Name;
}
