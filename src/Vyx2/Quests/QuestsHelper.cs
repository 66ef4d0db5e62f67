using Zephra.Account;

namespace Vyx2.Quests;

/// <summary>
/// Keeps the object that runs the flow graphs of the quests. It survives changes of rooms and is destroyed when the player signs out.
/// </summary>
public static class QuestsHelper
{
    private static readonly StaticState<SceneObject?> IntroFlow = new(() => null);
    private static readonly StaticState<Task?> Loading = new(() => null);

    public static SceneObject? ActiveQuestFlowSceneObject => IntroFlow.Value.OrNull();

    /// <summary>Starts the flow graphs unless they are already running, and waits until they do.</summary>
    public static async Task LoadIntroQuestFlowMachine()
    {
        if (ActiveQuestFlowSceneObject is not null)
            return;

        try
        {
            await (Loading.Value ??= Load("IntroQuestFlowMachine"));
        }
        finally
        {
            Loading.Value = null;
        }
    }

    /// <summary>Waits for the flow graphs if they are loading. Until then, nothing hears the player's answers.</summary>
    public static Task UntilLoaded() => Loading.Value ?? Task.CompletedTask;

    /// <summary>Stops all flow graphs. Requests that they have already sent to the server continue.</summary>
    public static void Dispose()
    {
        ActiveQuestFlowSceneObject?.Destroy();
        IntroFlow.Value = null;
    }

    private static async Task Load(string key)
    {
        var session = DataModels.Get<UserSession>().CancellationToken;
        using var loader = Managers.AssetManager.LoadAssetAsync<SceneObject>(key);
        if (await loader is not { } template)
        {
            Report.Error($"Failed to load {key}, assetLoader status: {loader.Status}");
            return;
        }

        if (session.IsCancellationRequested)
            return;

        IntroFlow.Value = template.Instantiate();
        App.Scenes.Keep(IntroFlow.Value);
    }
}
