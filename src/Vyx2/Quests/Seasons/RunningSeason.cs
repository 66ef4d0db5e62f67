using Vyx2.Startup;

namespace Vyx2.Quests;

/// <summary>The season whose story, finds and screens the player has. Its files have the same names as those of any other.</summary>
public static class RunningSeason
{
    private const string ConfigKey = "season";

    private static readonly StaticState<string?> Known = new(() => null);

    /// <summary>The name of its folders; empty where no season runs.</summary>
    public static string Name => Known.Value ??= RemoteConfigData.GetStringValue(ConfigKey);

    /// <summary>The key of one of its assets.</summary>
    public static string KeyOf(string asset) => $"seasons/{Name}/{asset}";
}
