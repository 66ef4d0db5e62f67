using Zephra.Assets;

namespace Vyx2.Quests;

/// <summary>Begins the quests that a player meets once.</summary>
public sealed class OneTimeQuestsController : ZephraBehaviour
{
    private const string CONFIG_ID = "OneTimeQuestsConfig";

    private IAssetLoader<OneTimeQuestsConfig>? configLoader;

    protected override void OnStart()
    {
        base.OnStart();
        Begin().Detach("The quests that are met once did not begin");
    }

    protected override void OnDestroyed()
    {
        configLoader?.Dispose();
        base.OnDestroyed();
    }

    private async Task Begin()
    {
        configLoader = Managers.AssetManager.LoadAssetAsync<OneTimeQuestsConfig>(CONFIG_ID);
        var config = await configLoader ?? throw new KeyNotFoundException(configLoader.ErrorMessage);
        Lifetime.ThrowIfCancellationRequested();
        foreach (var id in config.QuestIds)
        {
            if (id == Make10FriendsQuestsController.QUEST_ID)
                SceneObject.AddComponent<Make10FriendsQuestsController>();
            else
                ServiceLocator.GetInstance<ILogIt>().LogError("[OneTimeQuestsController] Unknown Component for quest id: " + id);
        }

        foreach (var pickup in config.FirstPickupData)
            SceneObject.AddComponent<PickupCurrencyFirstTimeController>().Initialize(pickup);
    }
}
