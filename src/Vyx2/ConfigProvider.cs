using Vyx2.Rooms;

namespace Vyx2;

/// <summary>The values with which the game's looks and movements are tuned.</summary>
public sealed class ConfigProvider : ConfigAsset
{
    private static readonly StaticState<ConfigProvider?> Current = new(() => null);

    public static ConfigProvider Instance => Current.Value ??= App.Resources.Load<ConfigProvider>("config/ConfigProvider");

    public ChatRoomConfig ChatRoomConfig { get; init; } = new();
}
