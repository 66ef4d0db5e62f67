/*
 * Builds a prop in the room and stores its model as a pickup, but only in the room type that the
 * action names.
 */
namespace Vyx2.Rooms;

public sealed class AddPropModelHandler : AsyncActionHandler<AddPropModelAction>
{
    protected override string FailureText => "Chatroom AddPropModelHandler";

    protected override async Task Perform()
    {
        if (Room is not { } room || room.CurrentRoomType != action.RoomType || !roomViewer.TryGetPropFromId(propId, out var source))
            return;

        // A relative position of (1, 0, 0) from a prop at (2, 0, 3) gives (3, 0, 3).
        var position = action.UseRelativeCoordinates ? action.Position + source.Transform.Position : action.Position;
        var added = await room.AddProp(action.AssetName ?? "", position, CancellationToken.None);
        // Throws before anything is stored, so no pickup is recorded without a model.
        var model = added?.GetModel() ?? throw new InvalidDataException($"The prop {action.AssetName} could not be built.");
        DataModels.Get<ChatRoomPickups>().AddItemWithPropModel(action.RoomType, action.PickupType, position, model);
    }
}
