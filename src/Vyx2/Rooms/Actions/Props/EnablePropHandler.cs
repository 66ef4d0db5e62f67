/*
 * Applies Enable to the prop in use, or to the pickups of one type in the current room.
 */
namespace Vyx2.Rooms;

public sealed class EnablePropHandler : ActionHandler<EnablePropAction>
{
    protected override void Act()
    {
        if (action.EnableOwnProp)
        {
            roomViewer.EnableProp(propId, action.Enable);
        }
        else if (Room is { } room)
        {
            // The pickups also leave the stored list here, whether Enable is true or false.
            foreach (var pickup in DataModels.Get<ChatRoomPickups>().RemoveItemsOfTypeAndReturnItemsMatchingRoom(action.PickupType, room.CurrentRoomType))
                roomViewer.EnableProp(pickup.Id, action.Enable);
        }

        Finish();
    }
}
