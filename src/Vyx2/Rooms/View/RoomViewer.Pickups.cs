/*
 * Puts the player's pickups for a room among its props. AddPickups takes those whose RoomType
 * equals the room's name and reuses the model of one placed before, or gets it through
 * GetPickupModel. Both ways end in Place, which keeps the model in the pickup's data and so makes
 * the reuse possible.
 */
namespace Vyx2.Rooms;

public partial class RoomViewer
{
    /// <summary>Adds the pickups again that the player has in this room.</summary>
    public Task PopulatePickups() => model is RoomModel room ? AddPickups(room, tokenSource?.Token ?? CancellationToken.None) : Task.CompletedTask;

    public async Task AddPickups(RoomModel roomModel, CancellationToken token)
    {
        foreach (var pickup in DataModels.Get<ChatRoomPickups>().Items.FindAll(pickup => pickup.RoomType == roomModel.Name))
        {
            token.ThrowIfCancellationRequested();
            if (pickup.PropModel is { } placedBefore)
                await Place(placedBefore, pickup, roomModel);
            else if (await GetPickupModel(pickup.AssetName, token) is { } fresh)
                AddPickup(fresh, pickup, roomModel);
        }
    }

    public void AddPickup(PropModel propModel, ChatRoomPickupData data, RoomModel roomModel) =>
        Place(propModel, data, roomModel).Detach($"The pickup {data.AssetName} could not be placed");

    /// <summary>
    /// HighestPropId is raised before use: at 7, the prop gets id 8. A reused model gets a new id
    /// too.
    /// </summary>
    private Task Place(PropModel propModel, ChatRoomPickupData data, RoomModel roomModel)
    {
        (propModel.Position, propModel.Id) = (data.Position, ++roomModel.HighestPropId);
        data.PropModel = propModel;
        return AddProp(propModel, CancellationToken.None);
    }

    private async Task<PropModel?> GetPickupModel(string assetName, CancellationToken token)
    {
        // Place writes position and id into the model, so a further pickup of the same asset needs
        // its own copy.
        if (ChatRoomPickups.PropModelCache.TryGetValue(assetName, out var known))
            return (PropModel)known.Clone();

        try
        {
            var loaded = await LoadPropModel(assetName, token);
            loaded.Local = true;
            return ChatRoomPickups.PropModelCache[assetName] = loaded;
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            // Null makes AddPickups skip this pickup and go on, while a cancellation passes
            // through and ends its loop.
            Report.Exception(e, $"RoomViewer - Failed to load a propmodel: {assetName}");
            return null;
        }
    }
}
