using Zephra.Account;
using Zephra.Social;
using Zephra.UI;

namespace Vyx2.MiniGames;

/// <summary>The results of a game, with buttons for playing again and for leaving.</summary>
public sealed class GameResultUI : QuizScreen
{
    private const int MaxItems = 6;

    private CancellationTokenSource cancellationTokenSource = new();
    private string? myAvatarId;

    public event Action? ContinueSelected;

    public ItemList? itemList { get; private set; }

    /// <summary>The text that shows the seconds until the next game.</summary>
    public TextUI? nextGameCountdownText { get; private set; }

    /// <param name="scores">The scores of all players, the best first.</param>
    /// <param name="profiles">The profiles that have already loaded, by id. Missing ones are loaded.</param>
    /// <param name="rankings">The rank for each score.</param>
    public async Task FillList(IReadOnlyList<PlayerGameScore> scores, IReadOnlyDictionary<string, Profile> profiles, IReadOnlyList<int> rankings)
    {
        var token = cancellationTokenSource.Token;
        var rows = new List<object>();
        try
        {
            foreach (var (index, score) in scores.Take(MaxItems).Index())
            {
                var profile = profiles.GetValueOrDefault(score.ProfileId ?? "")
                    ?? await ProfileManager.Instance.GetProfileFromCacheOrService(score.ProfileId, token);
                if (profile is not null)
                    rows.Add(new GameResultListItemModel(score, profile, rankings[index], score.ProfileId == myAvatarId));
            }
        }
        catch (OperationCanceledException)
        {
            return;
        }

        await (itemList?.SetItemModels(rows, rebuild: true) ?? Task.CompletedTask);
    }

    public void SetCountdownText(string text) => nextGameCountdownText?.SetText(text);

    /// <summary>Removes all rows, and cancels a call of <see cref="FillList"/> that is still running.</summary>
    public void ClearList()
    {
        cancellationTokenSource.Cancel();
        cancellationTokenSource = new CancellationTokenSource();
        itemList?.Clear();
    }

    protected override void OnAwake()
    {
        base.OnAwake();
        ResourceId = "quiz_game_result";
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        myAvatarId = DataModels.Get<UserSession>().Profile?.Id;
        itemList = GetComponentById<ItemListUI>("results")?.GetItemList();
        itemList?.SetItemRendererType(new GameResultListItemRendererFactory());
        nextGameCountdownText = GetComponentById<TextUI>("countdown");
        this.OnClick("continue", () => ContinueSelected?.Invoke());
        this.OnClick("exit", () => EventBus.Instance.Publish(new GoToLastChatroomEvent(nameof(GameResultUI))));
    }

    protected override void OnDisposed()
    {
        cancellationTokenSource.Cancel();
        base.OnDisposed();
    }
}
