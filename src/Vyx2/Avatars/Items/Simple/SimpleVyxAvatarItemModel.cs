/*
 * Holds an avatar item as plain data, apart from the shop's own classes. It can be stored as JSON,
 * where only marked properties take part, or in a versioned binary format that derived classes
 * extend by overriding Serialize and Deserialize. Copy uses the binary format too, so a property
 * left out of it is lost in copies. Setters of colours and use raise events, while the selection
 * is kept outside the item.
 */
using Newtonsoft.Json;
using Vyx2.Account;
using Vyx2.Shops;
using Zephra.Creations;
using Zephra.Net;
using Zephra.Shops;

namespace Vyx2.Avatars;

/// <summary>The data of an item that is needed to draw and store an avatar. The avatars of other players consist of such items.</summary>
[ZephraSerializable("AvatarItem")]
[JsonObject(MemberSerialization.OptIn, ItemNullValueHandling = NullValueHandling.Ignore)]
public class SimpleVyxAvatarItemModel : IVyxAvatarItemModel, ISerializableAvatarItem
{
    /// <summary>
    /// Stands at the head of this class's binary data and must match when it is read, so it belongs
    /// to the exact order of fields in Serialize.
    /// </summary>
    private const int Version = 1;

    public event Action<IUsableItem>? SelectedChanged;

    public event Action<IUsableItem>? IsUsedChanged;

    public event Action<IContentWithColors>? ColorsChanged;

    [JsonProperty(NullValueHandling = NullValueHandling.Include)]
    public string? ItemId { get; set; }

    [JsonProperty(NullValueHandling = NullValueHandling.Include)]
    public string? InventoryId { get; set; }

    [JsonProperty(NullValueHandling = NullValueHandling.Include)]
    public string? Asset { get; set; }

    [JsonProperty("colors", ItemConverterType = typeof(ColorJsonConverter))]
    public IReadOnlyList<Color> Colors
    {
        get;
        set
        {
            // Compares the lists by reference, not by content. A new list with equal colours still
            // raises ColorsChanged, while assigning the same list again does nothing, even if its
            // content has changed.
            if (ReferenceEquals(value, field))
                return;

            field = value;
            ColorsChanged?.Invoke(this);
        }
    } = [];

    [JsonProperty]
    public IReadOnlyList<string> Types { get; set; } = [];

    [JsonProperty]
    public IReadOnlyList<string> TagIds { get; set; } = [];

    /// <summary>
    /// No separate defaults are stored, so the current colours count as the defaults.
    /// </summary>
    public IReadOnlyList<Color> DefaultColors => Colors;

    /// <summary>
    /// Computed from the shared selection at each reading. SelectedChanged is therefore raised only
    /// when SelectionUpdated is called after the selection changes.
    /// </summary>
    public bool IsSelected => ReferenceEquals(Selection.Item, this);

    public bool IsUsed
    {
        get;
        set
        {
            if (value == field)
                return;

            field = value;
            IsUsedChanged?.Invoke(this);
        }
    }

    public void SelectionUpdated() => SelectedChanged?.Invoke(this);

    public bool HasTagId(string tagId) => TagIds.Contains(tagId);

    public bool HasType(string type) => Types.Contains(type);

    public bool HasAnyType(IEnumerable<string>? types) => types?.Any(HasType) == true;

    /// <summary>
    /// Asks the inventory service for the item with this InventoryId and takes the first result, or
    /// null if there is none. It needs a current profile with an id.
    /// </summary>
    public async Task<IItemRelation?> GetItemRelation(CancellationToken token) => (await Services.Require<IManagedInventoryService>()
        .GetSpecificInventoryItemsAsync(Current.Profile!.Id!, [InventoryId ?? ""], gameId: null, token)).FirstOrDefault();

    /// <summary>Returns a copy with the same data. The copy is not marked as used and has no event handlers.</summary>
    public SimpleVyxAvatarItemModel Copy()
    {
        using var bytes = new MemoryStream();
        Serialize(new BinaryWriter(bytes));
        // The stream stands at its end after writing, so it must be rewound before reading.
        bytes.Position = 0;
        // Creates the runtime class, so that copied eyes remain eyes and the matching Deserialize
        // override runs. Derived classes therefore need a public constructor without parameters.
        var copy = (SimpleVyxAvatarItemModel)Activator.CreateInstance(GetType())!;
        copy.Deserialize(new BinaryReader(bytes));
        return copy;
    }

    public virtual void Serialize(BinaryWriter writer)
    {
        writer.Write(Version);
        writer.WriteText(ItemId);
        writer.WriteText(InventoryId);
        writer.WriteText(Asset);
        writer.WriteList(Colors, AvatarRecords.WriteColor);
        writer.WriteList(Types, AvatarRecords.WriteText);
        writer.WriteList(TagIds, AvatarRecords.WriteText);
    }

    public virtual void Deserialize(BinaryReader reader)
    {
        reader.ExpectVersion(Version, nameof(SimpleVyxAvatarItemModel));
        ItemId = reader.ReadText();
        InventoryId = reader.ReadText();
        Asset = reader.ReadText();
        // Assigning through the property raises ColorsChanged for handlers already attached, at a
        // point when Types and TagIds still have their old values.
        Colors = reader.ReadList(AvatarRecords.ReadColor);
        Types = reader.ReadList(AvatarRecords.ReadText);
        TagIds = reader.ReadList(AvatarRecords.ReadText);
    }
}
