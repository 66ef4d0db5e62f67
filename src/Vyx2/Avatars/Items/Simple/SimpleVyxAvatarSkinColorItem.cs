/*
 * Holds an avatar's skin colour as an item. Its binary record is the base class's data, then a
 * version number, then the colour, and any change to Serialize needs the matching change in
 * Deserialize to keep the two in step.
 */
using Newtonsoft.Json;
using Zephra.Creations;

namespace Vyx2.Avatars;

[ZephraSerializable("AvatarSkinColor")]
public sealed class SimpleVyxAvatarSkinColorItem : SimpleVyxAvatarItemModel, IVyxAvatarSkinColorItem
{
    private const int Version = 1;

    public SimpleVyxAvatarSkinColorItem() => Types = [AvatarContentConstants.AvatarPropertySkinColor];

    [JsonProperty, JsonConverter(typeof(ColorJsonConverter))]
    public Color SkinColor { get; set; }

    public override void Serialize(BinaryWriter writer)
    {
        base.Serialize(writer);
        writer.Write(Version);
        writer.WriteColor(SkinColor);
    }

    public override void Deserialize(BinaryReader reader)
    {
        base.Deserialize(reader);
        reader.ExpectVersion(Version, nameof(SimpleVyxAvatarSkinColorItem));
        SkinColor = reader.ReadColor();
    }
}
