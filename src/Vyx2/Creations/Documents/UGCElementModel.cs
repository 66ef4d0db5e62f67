using System.Numerics;
using Newtonsoft.Json;
using Vyx2.Shops;

namespace Vyx2.Creations;

/// <summary>One thing that is placed in a creation. Its public fields are what is stored.</summary>
public abstract class UGCElementModel(UGCElementType type) : SerializableModel, ICloneable
{
    public UGCElementType Type = type;
    public Vector3 Position;
    public Vector3 Scale = Vector3.One;

    /// <summary>All zero until the element has been placed; objects are turned by <see cref="GetOrientation"/>.</summary>
    public Quaternion Rotation;

    public string? InventoryId;
    public string? ShopListingId;

    /// <summary>Whether the editors leave it where it is, as they do with backgrounds.</summary>
    public bool Static;

    public bool IsStarterItem;
    public int Id;

    [NonSerialized]
    private object? model;

    /// <summary>The item that the element stands for; null after reading, until somebody links it again.</summary>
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

    public override int GetLatestVersion() => 1;

    /// <summary>The stored rotation as one that an object can have.</summary>
    public Quaternion GetOrientation() => Rotation.LengthSquared() switch
    {
        > 0.9999f and < 1.0001f => Rotation,
        > 1e-12f and < float.MaxValue => Quaternion.Normalize(Rotation),
        _ => Quaternion.Identity,
    };

    public bool CanFetchItemRelation() => !string.IsNullOrEmpty(InventoryId) || !string.IsNullOrEmpty(ShopListingId);

    /// <summary>Links the item that the stored ids name. An id that names none is forgotten, so that nobody asks again.</summary>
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

    /// <summary>Links the item of an element that was read. What is stored stays as it is, or the creation would count as changed.</summary>
    internal void Relink(object item)
    {
        var stored = (InventoryId, ShopListingId, IsStarterItem);
        Model = item;
        (InventoryId, ShopListingId, IsStarterItem) = stored;
    }

    /// <summary>The copy shares colours and poses, and has the ids of the linked item: none where there is no link.</summary>
    public object Clone()
    {
        var copy = (UGCElementModel)MemberwiseClone();
        copy.Model = model;
        return copy;
    }

    /// <summary>Unlike a clone, it keeps the ids also where no item is linked.</summary>
    internal UGCElementModel Copy() => (UGCElementModel)MemberwiseClone();

    protected virtual void OnModelUpdated()
    {
        InventoryId = ItemRelation?.InventoryId;
        ShopListingId = ItemRelation?.ListingId;
        IsStarterItem = ItemRelation?.HasTagId(ItemTags.Free) == true;
    }
}
