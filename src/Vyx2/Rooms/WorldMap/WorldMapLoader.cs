using Vyx2.Core;
using Zephra.Assets;

namespace Vyx2.Rooms;

/// <summary>Loads the list of rooms on the world map.</summary>
public static class WorldMapLoader
{
    private static readonly StaticState<WorldMapConfig?> Current = new(() => null);
    private static readonly StaticState<IAssetLoader<WorldMapConfig>?> Loader = new(() => null);
    private static readonly StaticState<string?> Name = new(() => null);

    public static string? CurrentWorldMapConfigName => Name.Value;

    /// <summary>The rooms on the map, or null until they have loaded.</summary>
    public static WorldMapConfig? Config
    {
        get => Current.Value;
        set => Current.Value = value;
    }

    public static async Task LoadConfig(CancellationToken token)
    {
        Name.Value = DataModels.Get<RemoteConfigData>().WorldMapConfig;
        Loader.Value?.Dispose();
        Loader.Value = Managers.AssetManager.LoadAssetAsync<WorldMapConfig>(Name.Value);
        Config = await Loader.Value.WaitAsync(token) ?? throw new InvalidOperationException("Could not load world map config");
    }

    /// <summary>The name that a room has on the map. Other rooms have none, nor has any before the map has loaded.</summary>
    public static string NameOf(string? roomId) =>
        Array.Find(Config?.Buttons ?? [], button => button.RoomId == roomId) is { } room ? Managers.LocalizationManager.Translate(room.Name) : "";

    /// <summary>Returns the room if it is on the map, otherwise the default room.</summary>
    public static string GetRoomIdOrDefault(string? roomId) =>
        Array.Find(Config?.Buttons ?? [], button => button.RoomId.Length > 0 && button.RoomId == roomId)?.RoomId ?? DataModels.Get<RemoteConfigData>().DefaultRoom;
}
