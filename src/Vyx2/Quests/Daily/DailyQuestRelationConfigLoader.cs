/*
 * Loads the relation lists for DailyQuestRenderer and hands over the loader itself, so that its
 * owner decides when the asset is released.
 */
using Zephra.Assets;

namespace Vyx2.Quests;

public static class DailyQuestRelationConfigLoader
{
    public const string FixedGoals = "DailyUiToQuestRelation";
    public const string RandomGoals = "RandomDailyUiToQuestRelation";

    /// <summary>Loads a list of goals. The caller must dispose the result.</summary>
    public static async Task<IAssetLoader<DailyUiToQuestRelation>> LoadConfig(string configFileName, CancellationToken token)
    {
        var loader = Managers.AssetManager.LoadAssetAsync<DailyUiToQuestRelation>(configFileName);
        if (await loader is not null && !token.IsCancellationRequested)
            return loader;

        // The error message is read before the loader is disposed. Cancellation is checked before
        // reporting, so closing the popup is not logged as missing configuration.
        var failure = new KeyNotFoundException(loader.ErrorMessage);
        loader.Dispose();
        token.ThrowIfCancellationRequested();
        Report.Exception(failure, "There is no configuration of daily quests " + configFileName);
        throw failure;
    }
}
