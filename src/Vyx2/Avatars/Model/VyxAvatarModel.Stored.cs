/*
 * Stores an avatar in binary, and exposes its two colour items to JSON as serialized items. The
 * binary layout is the version, one flag for the gender, the list of items and then the skin and
 * nail colour, each behind a flag that tells whether it is there. Deserialize reads exactly this
 * order, so both methods have to change together. Each list entry starts with a class number from
 * ItemTypes, and the reader uses it to create the right object before that object reads its own
 * data.
 */
using Newtonsoft.Json;
using Zephra.Creations;

namespace Vyx2.Avatars;

public sealed partial class VyxAvatarModel
{
    /// <summary>
    /// Written before everything else and checked before anything else is read.
    /// </summary>
    public const int Version = 1;

    /// <summary>The maximum number of items in a stored avatar, far beyond any real outfit. Too many items would take long to put on.</summary>
    public const int MostItems = 200;

    /// <summary>The classes of stored items. The record of each item begins with the number of its class.</summary>
    private static readonly Dictionary<int, Type> ItemTypes = new()
    {
        [0] = typeof(SimpleVyxAvatarItemModel),
        [1] = typeof(SimpleVyxAvatarEyesItem),
        [2] = typeof(SimpleVyxAvatarSizableItem),
        [3] = typeof(SimpleVyxAvatarSkinColorItem),
        [4] = typeof(SimpleVyxAvatarNailColorItem),
    };

    /// <summary>
    /// Has to stay below ItemTypes, because static fields are initialised in order. It finds exact
    /// classes only, so a subclass needs its own number. Numbers already in use must keep their
    /// class, since stored avatars contain them.
    /// </summary>
    private static readonly Dictionary<Type, int> ItemTypesInverseLookup = ItemTypes.ToDictionary(kind => kind.Value, kind => kind.Key);

    /// <summary>
    /// Replace makes the JSON reader build a new object and pass it to the setter. Otherwise it
    /// could fill the temporary object from the getter, and the colour item would never be set.
    /// </summary>
    [JsonProperty("skinColor", ObjectCreationHandling = ObjectCreationHandling.Replace)]
    private SerializedItem? SerializedSkinColorItem
    {
        get => SerializationHelper.Serialize(SkinColorItem);
        set => SkinColorItem = SerializationHelper.Deserialize<IVyxAvatarSkinColorItem>(value);
    }

    [JsonProperty("nailColor", ObjectCreationHandling = ObjectCreationHandling.Replace)]
    private SerializedItem? SerializedNailColorItem
    {
        get => SerializationHelper.Serialize(NailColorItem);
        set => NailColorItem = SerializationHelper.Deserialize<IVyxAvatarNailColorItem>(value);
    }

    public void Serialize(BinaryWriter writer)
    {
        writer.Write(Version);
        // Only a boy is marked, so any other value is read back as "Girl".
        writer.Write(Gender == AvatarContentConstants.GenderBoy);
        // Items that cannot be stored come back from EntryOf as null and are dropped by OfType
        // before the list is written, so they leave no gap in it.
        writer.WriteList([.. Items.Select(EntryOf).OfType<ISerializableAvatarItem>()], WriteEntry);
        WriteColorItem(writer, RecordOf(SkinColorItem) as SimpleVyxAvatarSkinColorItem);
        WriteColorItem(writer, RecordOf(NailColorItem) as SimpleVyxAvatarNailColorItem);
    }

    /// <summary>Reads a stored avatar into a new model. This raises no events for the items and cannot be undone.</summary>
    public void Deserialize(BinaryReader reader)
    {
        reader.ExpectVersion(Version, nameof(VyxAvatarModel));
        Gender = reader.ReadBoolean() ? AvatarContentConstants.GenderBoy : AvatarContentConstants.GenderGirl;
        Items.Clear();
        // Passes MostItems to the reader as the limit for the list.
        Items.AddRange(reader.ReadList(ReadEntry, MostItems));
        // Without the flag the current colour item stays as it is, so a model that already has one
        // would keep it.
        if (reader.ReadBoolean())
            SkinColorItem = Read(new SimpleVyxAvatarSkinColorItem(), reader);
        if (reader.ReadBoolean())
            NailColorItem = Read(new SimpleVyxAvatarNailColorItem(), reader);
    }

    /// <summary>
    /// An item relation supplies a separate record for storing, while a simple item is its own
    /// record. The result is null for null and for anything else.
    /// </summary>
    private static ISerializableAvatarItem? RecordOf(IVyxAvatarItemModel? item) =>
        (item as VyxAvatarItemRelation)?.GetSerializableModel() ?? item as ISerializableAvatarItem;

    /// <summary>
    /// Reports an item that has no record or no class number and leaves it out, so the rest of the
    /// avatar can still be stored.
    /// </summary>
    private static ISerializableAvatarItem? EntryOf(IVyxAvatarItemModel item)
    {
        var record = RecordOf(item);
        if (record is not null && ItemTypesInverseLookup.ContainsKey(record.GetType()))
            return record;

        var reason = record is null ? "not ISerializableAvatarItem" : "missing a type mapping";
        Report.Error($"Avatar model item of type {item.GetType().Name} cannot be serialized because it's {reason}");
        return null;
    }

    private static void WriteEntry(BinaryWriter writer, ISerializableAvatarItem record)
    {
        // The lookup cannot fail here, because EntryOf has let through only records with a known
        // class.
        writer.Write(ItemTypesInverseLookup[record.GetType()]);
        record.Serialize(writer);
    }

    private static void WriteColorItem(BinaryWriter writer, ISerializableAvatarItem? record)
    {
        writer.Write(record is not null);
        record?.Serialize(writer);
    }

    private static SimpleVyxAvatarItemModel ReadEntry(BinaryReader reader)
    {
        var key = reader.ReadInt32();
        // The length of an unknown record is not stored, so it cannot be skipped, and reading the
        // avatar ends with an exception.
        var kind = ItemTypes.GetValueOrDefault(key) ?? throw new InvalidDataException($"A stored avatar has an item of the unknown kind {key}.");
        return Read((SimpleVyxAvatarItemModel)Activator.CreateInstance(kind)!, reader);
    }

    /// <summary>
    /// Returns the item it has filled, so that callers can create, read and assign it in one
    /// expression.
    /// </summary>
    private static T Read<T>(T item, BinaryReader reader)
        where T : ISerializableAvatarItem
    {
        item.Deserialize(reader);
        return item;
    }
}
