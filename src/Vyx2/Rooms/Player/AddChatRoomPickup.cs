using System.Numerics;

namespace Vyx2.Rooms;

public static class AddChatRoomPickup
{
    /// <summary>Adds a prop that only this player sees to a room. It appears at once if he is in that room, and each time he enters it.</summary>
    public static async Task AddItem(string roomType, string? pickupType, Vector3 position, string assetName)
    {
        var room = CurrentMultiplayerChatRoom.Value;
        var prop = room?.CurrentRoomType == roomType ? await room.AddProp(assetName, position, CancellationToken.None) : null;
        prop?.Local = true;
        if (prop?.Model is { } model)
        {
            model.Local = true;
            DataModels.Get<ChatRoomPickups>().AddItemWithPropModel(roomType, pickupType, position, model);
        }
        else
        {
            DataModels.Get<ChatRoomPickups>().AddItem(roomType, pickupType, position, assetName);
        }
    }
}
