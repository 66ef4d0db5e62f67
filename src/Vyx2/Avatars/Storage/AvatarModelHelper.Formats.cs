/*
 * Converts avatars between VyxAvatarModel and its stored forms: raw binary, JSON in a
 * SerializedItem, and older records wrapped in BSON. ParseFromPgcData chooses by the record's
 * version: 1 and 2 pass through the old skeletal model and ConvertToNewModel, while 3 holds JSON
 * for Parse. Both of these routes refuse an avatar with more than VyxAvatarModel.MostItems items
 * by throwing InvalidDataException.
 */
using Newtonsoft.Json;
using Zephra.Creations;
using static Vyx2.Avatars.AvatarContentConstants;

namespace Vyx2.Avatars;

public static partial class AvatarModelHelper
{
    public const int CURRENT_AVATAR_SERIALIZATION_VERSION = 3;

    /// <summary>
    /// Counted in characters, and checked before the inner JSON is deserialized, so an oversized
    /// text costs no parsing.
    /// </summary>
    private const int LongestJson = 200_000;

    private static readonly string[] AvatarSizeTypes = [TypeMouth, TypeNose];

    public static byte[] SerializeModelRaw(VyxAvatarModel model)
    {
        using var bytes = new MemoryStream();
        // The inner using must end before ToArray: disposing the writer flushes it, and a
        // MemoryStream still gives its bytes after it is closed.
        using (var writer = new BinaryWriter(bytes))
            model.Serialize(writer);
        return bytes.ToArray();
    }

    /// <summary>
    /// Throws on malformed bytes instead of returning null. LoadRawAvatarModel catches
    /// InvalidDataException, IOException and FormatException, so a reader that throws another type
    /// would get past it.
    /// </summary>
    public static VyxAvatarModel ParseRaw(byte[] bytes)
    {
        using var reader = new BinaryReader(new MemoryStream(bytes));
        var model = new VyxAvatarModel();
        model.Deserialize(reader);
        return model;
    }

    public static string SerializeModel(VyxAvatarModel model) => JsonConvert.SerializeObject(SerializationHelper.Serialize(model));

    /// <summary>Reads an avatar in one of the formats that were used before the binary one.</summary>
    public static VyxAvatarModel? ParseFromPgcData(PgcData pgcData) => pgcData.Content?.BsonConvert<UGCData>() switch
    {
        { Version: 1 or 2, Content: var json } => ConvertToNewModel(
            UGCDeserializer.DeserializeModel(json) as SkeletalAvatarModel ?? throw new InvalidCastException("The record holds no avatar.")),
        { Version: CURRENT_AVATAR_SERIALIZATION_VERSION, Content: { } json } =>
            Parse(JsonConvert.DeserializeObject<SerializedItem>(json)),
        _ => throw new InvalidDataException("Avatar UGC with unsupported version"),
    };

    /// <summary>Reads an avatar that is stored as part of a document.</summary>
    public static VyxAvatarModel? Parse(SerializedItem? stored)
    {
        if (stored?.Json?.Length > LongestJson)
            throw TooManyItems();

        var model = SerializationHelper.Deserialize<VyxAvatarModel>(stored);
        // With a null model the comparison is false, so null is returned and not taken for an
        // avatar with too many items.
        return model?.GetItemCount() > VyxAvatarModel.MostItems ? throw TooManyItems() : model;
    }

    public static VyxAvatarModel ConvertToNewModel(SkeletalAvatarModel oldModel)
    {
        // Counts the old items before any is converted, so those that turn out to have nothing to
        // show count too.
        if (oldModel.TempItems.Length > VyxAvatarModel.MostItems)
            throw TooManyItems();

        var model = new VyxAvatarModel { Gender = oldModel.Gender };
        foreach (var item in oldModel.TempItems)
            model.AddItem(ConvertToNewItemModel(item));
        return model;
    }

    /// <summary>Converts an item of the old format. Returns null if the item has nothing to show.</summary>
    public static IVyxAvatarItemModel? ConvertToNewItemModel(SkeletalAvatarItemModel item)
    {
        // Skin and nail items take only the first colour. If Colors is null or empty, both kinds
        // get SkinColorDefault.
        var color = item.Colors is [var first, ..] ? first : SkinColorDefault;
        // The first match decides, so the order matters. Skin, nails, eyes, mouth and nose are
        // kept even without a GraphicsKey; any other item needs one, and the text "null" counts as
        // none.
        var converted = item.HasType(AvatarPropertySkinColor) ? new SimpleVyxAvatarSkinColorItem { SkinColor = color }
            : item.HasType(AvatarPropertyNailColor) ? new SimpleVyxAvatarNailColorItem { NailColor = color }
            : item.HasType(TypeEyes) ? WithLook(new SimpleVyxAvatarEyesItem { Size = item.Size, Spacing = item.Spacing, Angle = item.Angle })
            : item.HasAnyType(AvatarSizeTypes) ? WithLook(new SimpleVyxAvatarSizableItem { Size = item.Size })
            : item.GraphicsKey is null or "" or "null" ? null
            : WithLook(new SimpleVyxAvatarItemModel());
        if (converted is not null)
        {
            converted.ItemId = item.ObjectId;
            converted.InventoryId = item.InventoryId;
            converted.Types = item.Types ?? [];
            converted.TagIds = item.TagsIds ?? [];
        }

        return converted;

        SimpleVyxAvatarItemModel WithLook(SimpleVyxAvatarItemModel simple)
        {
            (simple.Asset, simple.Colors) = (item.GraphicsKey, [.. item.Colors ?? []]);
            return simple;
        }
    }

    private static InvalidDataException TooManyItems() => new("An avatar wears more than anyone can.");
}
