using Vyx2.Rooms;

namespace Vyx2.Quests.Seasons;

/// <summary>
/// A place in a room for the season's props. Props that are children of this object are activated when a record needs them; others are loaded.
/// </summary>
public sealed class SeasonalEventItemContainer : SeasonalEventContainer
{
    /// <summary>Added to the ids of the season's props, so that they differ from the ids that others assign.</summary>
    private const int IdDistance = 1000;

    private readonly Dictionary<string, SceneObject> children = [];

    /// <summary>Props that were loaded for a record. The value tells whether a record needs the prop at the moment.</summary>
    private readonly Dictionary<string, bool> loaded = [];

    protected override void OnStarted()
    {
        foreach (var child in Transform.Children.ToArray())
        {
            children[child.Name] = child.SceneObject;
            child.SceneObject.SetActive(false);
        }

        // If the room is only displayed, for example in an editor, the season's story is not shown.
        if (DataModels.Get<SceneData>().Room is not null)
            Begin().Detach("The season is missing from a place in a room");
    }

    protected override IReadOnlyList<ISeasonalEventModel> GetRecords() => Story.GetSeasonalEventByContainer(SceneObject.Name);

    protected override async Task HandleSeasonalEventItem(ISeasonalEventModel record, IQuest quest, bool isHeldBack)
    {
        if (quest.Phase != record.Phase || string.IsNullOrEmpty(record.Item) || !IsItemInValidChatroom(record))
            return;

        if (isHeldBack)
        {
            children.GetValueOrDefault(record.Item).OrNull()?.SetActive(false);
            return;
        }

        if (!children.GetValueOrDefault(record.Item).IsAlive())
        {
            if (await AddPropInChatroom(record.Item) is not { } prop)
            {
                Report.Error("Failed to load prop! asset: " + record.Item);
                return;
            }

            prop.Name = record.Item;
            children[record.Item] = prop;
            loaded[record.Item] = true;
        }

        if (loaded.ContainsKey(record.Item))
            loaded[record.Item] = true;

        var item = children[record.Item];
        item.SetActive(true);
        item.GetOrAdd<SeasonalEventItemHandler>().SetModel(record, quest);
    }

    protected override void OnFlowEnded()
    {
        foreach (var (item, isWanted) in loaded.ToArray())
        {
            if (!isWanted)
                children[item].OrNull()?.SetActive(false);
            loaded[item] = false;
        }

        foreach (var child in children.Values)
            child.OrNull()?.Get<SeasonalEventItemHandler>()?.GoOn();
    }

    private static bool IsItemInValidChatroom(ISeasonalEventModel record) =>
        record.Scene == LastChatRoomRequest.Value?.ResourceName
        || (CurrentMultiplayerChatRoom.Value is { } room && record.Scene == room.CurrentRoomType);

    private async Task Begin()
    {
        await Story.WaitUntilInitialized(Lifetime);
        await App.Loop.Until(() => CurrentMultiplayerChatRoom.Value?.CurrenctRoomViewer.RoomLoaded == true, Lifetime);
        await HandleSeasonalEventFlow();
        this.Listen<NewDayEvent>(_ => GoOn().Detach("The season does not go on with the day"));
    }

    private async Task<SceneObject?> AddPropInChatroom(string address)
    {
        var loader = new DefaultPropLoader(address);
        if (!await loader.Load(Transform.Position, Lifetime))
        {
            loader.Dispose();
            return null;
        }

        var body = loader.AssetLoaded!;
        body.Transform.SetParent(Transform);
        var prop = body.GetOrAdd<RoomProp>();
        prop.Loader = loader;
        await prop.SetModel(body.GetOrAdd<PropInfo>().GeneratePropModel());
        Lifetime.ThrowIfCancellationRequested();

        // The player may have left the room while the prop was loading.
        if (CurrentMultiplayerChatRoom.Value is not { CurrenctRoomViewer: var viewer })
            throw new OperationCanceledException("The room has gone");

        prop.Id = viewer.HighestPropId + IdDistance;
        viewer.RegisterProp(prop);
        viewer.AddProp(prop);
        return body;
    }
}
