using System.Numerics;
using Newtonsoft.Json;
using Vyx2.Shops;

namespace Vyx2.Creations;

/// <summary>One element of a creation. Its public fields are stored.</summary>
public abstract class UGCElementModel(UGCElementType type) : SerializableModel, ICloneable
{
    public UGCElementType Type = type;
    public Vector3 Position;
    public Vector3 Scale = Vector3.One;

    /// <summary>All zero until the element has been placed. Read the rotation through <see cref="GetOrientation"/>, which is always valid.</summary>
    public Quaternion Rotation;

    public string? InventoryId;
    public string? ShopListingId;

    /// <summary>Whether the editors keep the element in its place, as they do with backgrounds.</summary>
    public bool Static;

    public bool IsStarterItem;
    public int Id;

    [NonSerialized]
    private object? model;

    /// <summary>The item that the element shows. It is not stored, so it is null after reading until it is linked again.</summary>
    [JsonIgnore]
    public object? Model
    {
        get => model;
        set
        {
            model = value;
            OnModelUpdated();
        }
    }

    [JsonIgnore]
    public VYXItemRelation? ItemRelation => model as VYXItemRelation;

    /// <summary>The last background of the player's own that lay where he is trying on this one; null if there was none.</summary>
    [field: NonSerialized]
    [JsonIgnore]
    public UGCElementModel? OwnBefore { get; set; }

    public override int GetLatestVersion() => 1;

    /// <summary>Turns the stored rotation into a valid one.</summary>
    public Quaternion GetOrientation() => Rotation.LengthSquared() switch
    {
        > 0.9999f and < 1.0001f => Rotation,
        > 1e-12f and < float.MaxValue => Quaternion.Normalize(Rotation),
        _ => Quaternion.Identity,
    };

    public bool CanFetchItemRelation() => !string.IsNullOrEmpty(InventoryId) || !string.IsNullOrEmpty(ShopListingId);

    /// <summary>Links the item with the stored ids. If there is none, the ids are cleared, so that it is not looked up again.</summary>
    public async Task<bool> FetchItemRelation(CancellationToken token)
    {
        if (await StoredItem.Find(InventoryId, ShopListingId, token) is not { } item)
        {
            (InventoryId, ShopListingId) = (null, null);
            return false;
        }

        Relink(item);
        return true;
    }

    /// <summary>Links the item of an element that was read. The stored fields keep their values, or the creation would count as changed.</summary>
    internal void Relink(object item)
    {
        var stored = (InventoryId, ShopListingId, IsStarterItem);
        Model = item;
        (InventoryId, ShopListingId, IsStarterItem) = stored;
    }

    /// <summary>Copies the element. The copy shares its colours and poses. Its ids come from the linked item; without one it has no ids.</summary>
    public object Clone()
    {
        var copy = (UGCElementModel)MemberwiseClone();
        copy.Model = model;
        return copy;
    }

    /// <summary>Copies the element with its ids, even if no item is linked.</summary>
    internal UGCElementModel Copy() => (UGCElementModel)MemberwiseClone();

    protected virtual void OnModelUpdated()
    {
        InventoryId = ItemRelation?.InventoryId;
        ShopListingId = ItemRelation?.ListingId;
        IsStarterItem = ItemRelation?.HasTagId(ItemTags.Free) == true;
    }
}
