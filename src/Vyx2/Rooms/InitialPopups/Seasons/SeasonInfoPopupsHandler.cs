using System.Globalization;
using Vyx2.Quests;
using Vyx2.Quests.Seasons;
using Zephra.Assets;

namespace Vyx2.Rooms;

/// <summary>Loads the list of season introductions and creates a handler for each one that is shown at the start.</summary>
public sealed class SeasonInfoPopupsHandler
{
    /// <summary>Empty until the list has loaded, or if it could not be loaded.</summary>
    private readonly List<SeasonInfoPopupHandler> handlers = [];

    private readonly IAssetLoader<SeasonInfoPopupConfig>? configLoader;
    private Action? ready;
    private bool isReady;

    public SeasonInfoPopupsHandler()
    {
        isReady = RunningSeason.Name.Length == 0;
        if (isReady)
            return;

        configLoader = Managers.AssetManager.LoadAssetAsync<SeasonInfoPopupConfig>(SeasonInfoPopupConfig.Address);
        configLoader.Completed += OnConfigLoaded;
    }

    /// <summary>Shows the introductions that apply to a day or season that has begun while the player is in the game.</summary>
    public static async Task GreetAnew(CancellationToken token)
    {
        var (panels, isLoaded) = (new SeasonInfoPopupsHandler(), new TaskCompletionSource());
        try
        {
            panels.WhenReady(isLoaded.SetResult);
            await isLoaded.Task.WaitAsync(token);
            await panels.Greet(token);
        }
        finally
        {
            panels.Clean();
        }
    }

    /// <summary>Shows all introductions that apply, one after another.</summary>
    public async Task Greet(CancellationToken token)
    {
        foreach (var handler in handlers)
            await handler.Greet(token);
    }

    public void WhenReady(Action callback)
    {
        if (isReady)
            callback();
        else
            ready += callback;
    }

    public void Clean()
    {
        configLoader?.Dispose();
        ready = null;
    }

    /// <summary>Returns false if there is no season that could end.</summary>
    private static bool TryEndWithSeason(SeasonPopupInfo info)
    {
        if (!SeasonEnd.TryGet(out var end))
            return false;

        info.UntilDate = end.AddSeconds(-1).ToString("yyyy-MM-dd", CultureInfo.InvariantCulture);
        return true;
    }

    private void OnConfigLoaded(IAssetLoader<SeasonInfoPopupConfig> loader)
    {
        if (loader.Result is null)
            Report.Error($"Loading seasonal info popup config ({SeasonInfoPopupConfig.Address}) failed!\nError: {loader.ErrorMessage}");

        foreach (var info in loader.Result?.PopupInfos ?? [])
        {
            if (info.ShowOnStart && (!info.EndsWithSeason || TryEndWithSeason(info)))
                handlers.Add(new SeasonInfoPopupHandler(info));
        }

        isReady = true;
        ready?.Invoke();
    }
}
