/*
 * Takes pickups out of both the stored list and the room: this prop if no other type is named,
 * otherwise those of that type.
 */
namespace Vyx2.Rooms;

public sealed class RemovePropModelHandler : ActionHandler<RemovePropModelAction>
{
    protected override void Act()
    {
        var pickups = DataModels.Get<ChatRoomPickups>();
        if (string.IsNullOrEmpty(action.OtherPickupType))
        {
            // The model identifies the pickup if it can be read; otherwise the prop's id is used.
            if (roomViewer.TryGetPropFromId(propId, out var prop) && prop.GetModel() is { } model)
                pickups.RemovePropModel(model);
            else
                pickups.RemovePropModel(propId);
            Remove(propId);
        }
        else if (Room is { } room)
        {
            pickups.RemoveItemsOfTypeAndReturnItemsMatchingRoom(action.OtherPickupType, room.CurrentRoomType).ForEach(pickup => Remove(pickup.Id));
        }

        Finish();
    }

    private void Remove(int id)
    {
        // An id without a prop in the room is skipped.
        if (roomViewer.TryGetPropFromId(id, out var prop))
            roomViewer.RemoveElement(prop);
    }
}
