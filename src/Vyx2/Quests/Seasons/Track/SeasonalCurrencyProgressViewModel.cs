/*
 * Loads the data of the reward track in two steps: first the config asset, then the parent quest
 * that it names. WithContext starts the load, OnConfigLoaded passes the config to SetUp, and SetUp
 * publishes QuestData, to which the view is bound. If the config or the quest is missing, the
 * error is reported and the view model closes itself.
 */
using Zephra.Assets;
using Zephra.Shops;
using Zephra.UI;

namespace Vyx2.Quests.Seasons;

public sealed class SeasonalCurrencyProgressViewModel : ViewModel
{
    private readonly CancellationTokenSource work = new();
    private readonly IQuestController questController;
    private IAssetLoader<SeasonalCurrencyEventConfig>? configLoader;
    private string configName = "";

    public SeasonalCurrencyProgressViewModel(IViewManager viewManager, IQuestController questController)
    {
        this.questController = questController;
        CloseCommand = new CloseViewModelCommand(this);
        OpenSeasonalHighScoreCommand = new OpenSeasonalHighScoreCommand(viewManager);
    }

    public ICommand CloseCommand { get; }

    public ICommand OpenSeasonalHighScoreCommand { get; }

    public SeasonalCurrencyQuestData? QuestData { get; private set => SetField(ref field, value); }

    public SeasonalCurrencyProgressViewModel WithContext(string name)
    {
        Initialize(name);
        return this;
    }

    public void Initialize(string name)
    {
        configName = name;
        configLoader = Managers.AssetManager.LoadAssetAsync<SeasonalCurrencyEventConfig>(name);
        configLoader.Completed += OnConfigLoaded;
    }

    public override void Dispose()
    {
        // Cancels a quest request that is still running. The handler is removed as well, because
        // it reads work.Token, which throws once the source is disposed.
        work.Cancel();
        work.Dispose();
        configLoader?.Completed -= OnConfigLoaded;
        configLoader?.Dispose();
        base.Dispose();
    }

    private void OnConfigLoaded(IAssetLoader<SeasonalCurrencyEventConfig> loader)
    {
        if (loader.Result is { } config)
        {
            SetUp(config, work.Token).Detach($"SeasonalCurrencyProgressViewModel::{configName} failed to setup with config");
            return;
        }

        // A load can also end without a result and without the Failed status, and then there is no
        // loader error to report.
        if (loader.Status == AssetLoaderStatus.Failed)
            Report.Error($"Seasonal Currency Event Config ({configName}) failed!\nError: {loader.ErrorMessage}");
        else
            Report.Error("SeasonalCurrencyProgressViewModel - failed to load config", "ConfigName: " + configName);
        Close();
    }

    private async Task SetUp(SeasonalCurrencyEventConfig config, CancellationToken token)
    {
        var parent = await questController.GetQuest(config.GiftQuestParentId, token);
        // Max and Min below throw on an empty list, so a parent without children ends here.
        if (parent is not { Children.Count: > 0 })
        {
            Close();
            Report.Error("SeasonalCurrencyProgressViewModel - parent quest is not available! QuestId: " + config.GiftQuestParentId);
            return;
        }

        List<IQuest> quests = [.. parent.Children.Values];
        // The balance is read once, so currency earned later does not move the track. If all
        // targets are 0, the highest still counts as 1.
        QuestData = new SeasonalCurrencyQuestData(
            quests, Math.Max(1, quests.Max(quest => quest.Target)), quests.Min(quest => quest.Target), DataModels.Get<Wallet>().GetAmount(config.CurrencyName));
    }
}
