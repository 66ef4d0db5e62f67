/*
 * Holds an avatar's nail colour as an item, and stores it in binary as the base class's data, a
 * version number and then the colour. Deserialize has to read them in the order in which Serialize
 * writes them.
 */
using Newtonsoft.Json;
using Zephra.Creations;

namespace Vyx2.Avatars;

[ZephraSerializable("AvatarNailColor")]
public sealed class SimpleVyxAvatarNailColorItem : SimpleVyxAvatarItemModel, IVyxAvatarNailColorItem
{
    private const int Version = 1;

    public SimpleVyxAvatarNailColorItem() => Types = [AvatarContentConstants.AvatarPropertyNailColor];

    [JsonProperty, JsonConverter(typeof(ColorJsonConverter))]
    public Color NailColor { get; set; }

    public override void Serialize(BinaryWriter writer)
    {
        base.Serialize(writer);
        writer.Write(Version);
        writer.WriteColor(NailColor);
    }

    public override void Deserialize(BinaryReader reader)
    {
        base.Deserialize(reader);
        reader.ExpectVersion(Version, nameof(SimpleVyxAvatarNailColorItem));
        NailColor = reader.ReadColor();
    }
}
