/*
 * Extends the base avatar item with a size, which is written after the base data and a version
 * number and is read back in that order.
 */
using Newtonsoft.Json;
using Zephra.Creations;

namespace Vyx2.Avatars;

[ZephraSerializable("AvatarSizableItem")]
public class SimpleVyxAvatarSizableItem : SimpleVyxAvatarItemModel, IVyxAvatarSizableItem
{
    private const int Version = 1;

    public event Action<IAdjustableContentWithSize>? SizeChanged;

    /// <summary>
    /// Deserialize assigns through this setter too, so a loaded size takes the same path through
    /// Adjustment.Set as an edited one.
    /// </summary>
    [JsonProperty("size")]
    public float Size { get; set => Adjustment.Set(ref field, value, SizeChanged, this); }

    public override void Serialize(BinaryWriter writer)
    {
        base.Serialize(writer);
        writer.Write(Version);
        writer.Write(Size);
    }

    public override void Deserialize(BinaryReader reader)
    {
        base.Deserialize(reader);
        reader.ExpectVersion(Version, "SimpleVyxAvatarSerializableItem");
        Size = reader.ReadNumber();
    }
}
