/*
 * Loads lists of one-time quests when the object starts and attaches a component to the same scene
 * object for each entry it can handle. OnStart begins one load for the permanent list and, if the
 * running season has a name, another for the season's list. Neither waits for the other, so one
 * can fail without stopping the other. The loaders are kept until OnDestroyed releases them.
 */
using Zephra.Assets;

namespace Vyx2.Quests;

/// <summary>Creates the controllers of quests that each player does once.</summary>
public sealed class OneTimeQuestsController : ZephraBehaviour
{
    private const string CONFIG_ID = "OneTimeQuestsConfig";
    private const string OfSeason = "first_find";

    private readonly List<IAssetLoader<OneTimeQuestsConfig>> loaders = [];

    protected override void OnStart()
    {
        base.OnStart();
        Begin(CONFIG_ID).Detach("The quests that are met once did not begin");
        if (RunningSeason.Name.Length > 0)
            Begin(RunningSeason.KeyOf(OfSeason)).Detach("The season's currency will not be explained");
    }

    protected override void OnDestroyed()
    {
        loaders.ForEach(loader => loader.Dispose());
        base.OnDestroyed();
    }

    private async Task Begin(string configKey)
    {
        var loader = Managers.AssetManager.LoadAssetAsync<OneTimeQuestsConfig>(configKey);
        // Added before the wait, so that OnDestroyed also releases a loader that has not finished.
        loaders.Add(loader);
        var config = await loader.WaitAsync(Lifetime) ?? throw new KeyNotFoundException(loader.ErrorMessage);
        foreach (var id in config.QuestIds)
        {
            if (id == Make10FriendsQuestsController.QUEST_ID)
                SceneObject.AddComponent<Make10FriendsQuestsController>();
            else
                Report.Error("[OneTimeQuestsController] Unknown Component for quest id: " + id);
        }

        foreach (var pickup in config.FirstPickupData)
            SceneObject.AddComponent<PickupCurrencyFirstTimeController>().Initialize(pickup);
    }
}
