using System.Numerics;

namespace Vyx2.Rooms;

/// <summary>Remembers the props that only this player sees in rooms, until he signs out.</summary>
public sealed class ChatRoomPickups : DataModelBase
{
    private static readonly StaticState<Dictionary<string, PropModel>> Cache = new(() => []);

    /// <summary>Prop models that were already loaded, by asset name.</summary>
    public static Dictionary<string, PropModel> PropModelCache => Cache.Value;

    public List<ChatRoomPickupData> Items { get; private set; } = [];

    public void AddItem(string? roomType, string? pickupType, Vector3 position, string assetName) =>
        Items.Add(new ChatRoomPickupData(roomType, pickupType, position, assetName));

    public void AddItemWithPropModel(string? roomType, string? pickupType, Vector3 position, PropModel propModel)
    {
        var assetName = propModel.AssetName ?? "";
        Items.Add(new ChatRoomPickupData(roomType, pickupType, position, assetName) { PropModel = propModel });
        PropModelCache[assetName] = propModel;
    }

    public void RemovePropModel(PropModel model) => RemoveFirst(item => item.PropModel == model);

    public void RemovePropModel(int id) => RemoveFirst(item => item.PropModel?.Id == id);

    /// <summary>Removes all pickups of a type from all rooms. Returns the models of those in the given room, newest first.</summary>
    public List<PropModel> RemoveItemsOfTypeAndReturnItemsMatchingRoom(string? type, string? roomType)
    {
        var inRoom = Items.Where(item => item.PickupType == type && item.RoomType == roomType).Select(item => item.PropModel).OfType<PropModel>().Reverse().ToList();
        Items.RemoveAll(item => item.PickupType == type);
        return inRoom;
    }

    public PropModel? GetPropModelByType(string? pickupType) => Items.Find(item => item.PickupType == pickupType)?.PropModel;

    public void Reset() => Items = [];

    private void RemoveFirst(Predicate<ChatRoomPickupData> match)
    {
        if (Items.Find(match) is { } item)
            Items.Remove(item);
    }
}
