/*
 * Extends the sizable item with spacing and angle, for both JSON and the binary format. In the
 * binary format they follow the base class's data, behind a version number of their own, so each
 * class in the hierarchy can check its own part.
 */
using Newtonsoft.Json;
using Zephra.Creations;

namespace Vyx2.Avatars;

[ZephraSerializable("AvatarEyesItem")]
public sealed class SimpleVyxAvatarEyesItem : SimpleVyxAvatarSizableItem, IVyxAvatarEyesItem
{
    private const int Version = 1;

    public event Action<IAdjustableContentWithSpacing>? SpacingChanged;

    public event Action<IAdjustableContentWithAngle>? AngleChanged;

    [JsonProperty("spacing")]
    public float Spacing { get; set => Adjustment.Set(ref field, value, SpacingChanged, this); }

    [JsonProperty("angle")]
    public float Angle { get; set => Adjustment.Set(ref field, value, AngleChanged, this); }

    public override void Serialize(BinaryWriter writer)
    {
        base.Serialize(writer);
        writer.Write(Version);
        writer.Write(Spacing);
        writer.Write(Angle);
    }

    public override void Deserialize(BinaryReader reader)
    {
        // Reading must follow the order of writing exactly, base part first, because the stream
        // has no field names.
        base.Deserialize(reader);
        reader.ExpectVersion(Version, nameof(SimpleVyxAvatarEyesItem));
        Spacing = reader.ReadNumber();
        Angle = reader.ReadNumber();
    }
}
