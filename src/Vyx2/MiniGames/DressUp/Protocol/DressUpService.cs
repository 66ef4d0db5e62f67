using System.Globalization;
using Engine.Drawing;
using Vyx2.Account;
using Vyx2.Analytics;
using Vyx2.Assets;
using Zephra.Assets;
using Zephra.Net;
using Zephra.Shops;

namespace Vyx2.MiniGames;

/// <summary>The client side of the dress-up game: stores the state that the server sends, and sends the player's actions.</summary>
public sealed class DressUpService : MiniGameService
{
    private const int RefusalCode = 3112;

    private readonly List<IAssetLoader<Sprite>> wardrobeImages = [];
    private readonly IEventBus eventBus = ServiceLocator.GetInstance<IEventBus>();
    private readonly IVYX2OnDemandLocalizationManager localizationManager = ServiceLocator.GetInstance<IVYX2OnDemandLocalizationManager>();
    private readonly string? myProfileId = Current.Profile?.Id;
    private DressUpSendWornOutfitPayload? pendingOutfit;
    private Action? initialized;

    public DressUpService() => GameValues = new DressUpGameValue(localizationManager);

    /// <summary>Raised when the complete state has arrived. A handler that is added afterwards is called once, immediately.</summary>
    public event Action? Initialized
    {
        add
        {
            if (GameValues.IsInitialized)
                value?.Invoke();
            else
                initialized += value;
        }

        remove => initialized -= value;
    }

    /// <summary>Raised for each state that the server sends, even if it is the same as before.</summary>
    public event Action? StateChanged;

    /// <summary>Raised when the player has received other garments to choose from.</summary>
    public event Action? WardrobeUpdated;

    public DressUpGameValue GameValues { get; }

    public override async Task Connect(MultiplayerConnectionInfo connectionInfo, CancellationToken ct)
    {
        await localizationManager.LoadData(VYX2LocalizationSource.MultiplayerGames, ct);
        await base.Connect(connectionInfo, ct);
    }

    public override void Dispose()
    {
        ReleaseWardrobeImages();
        base.Dispose();
    }

    /// <summary>Sends the outfit at the end of the frame. If it changes several times before that, only the last outfit is sent.</summary>
    public void SendOutfit(DressUpSendWornOutfitPayload newestOutfit)
    {
        var isWaiting = pendingOutfit is not null;
        pendingOutfit = newestOutfit;
        if (!isWaiting)
            SendPendingOutfit().Detach("The server does not know what the player wears");
    }

    public void SendRating(string profileId, int rating) => Connection?.Send(DressUpMessageType.SendRating, new DressUpRatePlayerPayload(profileId, rating));

    public void SendReadyForJudgment(bool ready) => Connection?.Send(DressUpMessageType.SendReadyForJudgment, new DressUpSendReadyForJudgmentPayload(ready));

    public void SendGender(string gender) => Connection?.Send(DressUpMessageType.SendGender, new DressUpSendGenderPayload(gender));

    public void SendRefreshWardrobe() => Connection?.Send(DressUpMessageType.WardrobeRefresh);

    public void SendReadyForNextGame() => Connection?.Send(DressUpMessageType.ReadyForNextGame);

    protected override void RegisterGameEvents()
    {
        var connection = Connection!;
        connection.AddHandler<RoomJoinedPayload>(MiniGameEvent.RoomJoined, OnRoomJoined);
        connection.AddHandler<GameStateChangedPayload>(MiniGameEvent.GameState, OnGameState);
        connection.AddHandler<DressUpInitPayload>(DressUpMessageType.DressUpInit, OnInit);
        connection.AddHandler<DressUpChallengePayload>(DressUpMessageType.DressUpChallenge, OnChallenge);
        connection.AddHandler<DressUpWardrobePayload>(DressUpMessageType.DressUpWardrobe, OnWardrobe);
        connection.AddHandler<DressUpShowOffPayload>(DressUpMessageType.DressUpShowOff, OnShowOff);
        connection.AddHandler<DressUpRatingPayload>(DressUpMessageType.DressUpRating, OnRating);
        connection.AddHandler<DressUpWinnerPayload>(DressUpMessageType.DressUpWinner, OnWinner);
        connection.AddHandler<DressUpRoundEndPayload>(DressUpMessageType.DressUpRoundEnd, OnRoundEnd);
        connection.AddHandler<DressUpGameEndPayload>(DressUpMessageType.DressUpGameEnd, OnGameEnd);
        connection.AddHandler<DressUpWardrobeRefreshPayload>(DressUpMessageType.WardrobeRefresh, OnWardrobeRefresh);
    }

    protected override void FailureToConnect() => MiniGamePopups.OfferRetry(RefusalCode, MiniGameType.DressUp);

    private static void Trace(string what) => Log.Info("DressUp ::" + what);

    private static bool TryParseState(string? text, out GameState state)
    {
        if (GameStates.TryParse(text, out state))
            return true;

        Report.Error($"The dress-up game cannot be in the state '{text}'");
        return false;
    }

    /// <summary>If the player was accepted, sends his gender. The base class handles a refusal.</summary>
    private void OnRoomJoined(RoomJoinedPayload room)
    {
        if (room.Success)
            SendGender((MyProfile.Instance.Attributes?.Gender ?? "").ToLowerInvariant());
    }

    private void SetGameState(GameState newState)
    {
        GameValues.State = newState;
        if (newState == GameState.round_start)
        {
            (GameValues.DressUpTimeRemainingSeconds, GameValues.RatingTimeRemainingSeconds) = (0f, 0f);
            GameValues.CurrentRound++;
            GameValues.LatePlayers.Clear();
        }
        else if (newState == GameState.game_start)
        {
            GameValues.CurrentRound = 0;
        }

        StateChanged?.Invoke();
    }

    private void OnInit(DressUpInitPayload payload)
    {
        Trace("OnInit:: State: " + payload.State);
        if (payload.Theme is not null)
            GameValues.Theme = payload.Theme;
        if (payload.Items is not null)
            OnWardrobe(new DressUpWardrobePayload { Items = payload.Items });
        if (payload.AllPlayerOutfits is not null)
            GameValues.ClothesShowOff = new DressUpShowOffPayload(payload.AllPlayerOutfits);
        GameValues.LatePlayers.AddRange(payload.LatePlayers ?? []);
        (GameValues.RateAllReward, GameValues.DefaultRatingValue) = (payload.EstimatedRatingBonus, payload.DefaultRatingValue);
        (GameValues.RoundsPerGame, GameValues.CurrentRound) = (payload.RoundsPerGame, payload.CurrentRound);
        GameValues.GameEndStateDurationSeconds = payload.GameEndStateDurationSeconds;
        (GameValues.TimeToRateInSeconds, GameValues.TimeToDressUpInSeconds) = (payload.TimeToRateInSeconds, payload.TimeToDressUpInSeconds);
        if (!TryParseState(payload.State, out var state))
            return;

        var remainingSeconds = payload.RemainingTimeToNextPhase / 1000f;
        if (state == GameState.rating_phase)
            GameValues.RatingTimeRemainingSeconds = remainingSeconds;
        else if (state == GameState.dressup_phase)
            GameValues.DressUpTimeRemainingSeconds = remainingSeconds;
        (GameValues.PlayerScores, GameValues.IsInitialized) = (payload.PlayerScores ?? [], true);
        SetGameState(state);
        initialized?.Invoke();
    }

    private void OnGameState(GameStateChangedPayload payload)
    {
        Trace("GameState:: " + payload.NewState);

        // The other states are announced by their own messages, which contain more data.
        if (TryParseState(payload.NewState, out var state) && state is not (GameState.show_challenge or GameState.round_end or GameState.game_end
            or GameState.showoff_phase or GameState.rating_phase or GameState.winner_phase))
            SetGameState(state);
    }

    private void OnChallenge(DressUpChallengePayload payload)
    {
        Trace("Challenge:: Theme: " + payload.Theme);
        GameValues.Theme = payload.Theme;
        SetGameState(GameState.show_challenge);
    }

    private void OnWardrobe(DressUpWardrobePayload payload)
    {
        Trace($"WardrobeChanged:: items in payload: {payload.Items?.Length ?? 0}");
        GameValues.Wardrobe = payload;
        PreLoadWardrobe(payload.Items ?? []);
    }

    private void OnShowOff(DressUpShowOffPayload payload)
    {
        Trace("ShowOff::");
        GameValues.ClothesShowOff = payload;
        SetGameState(GameState.showoff_phase);
    }

    private void OnRating(DressUpRatingPayload payload)
    {
        GameValues.RateAllReward = payload.EstimatedRatingBonus;
        SetGameState(GameState.rating_phase);
    }

    private void OnWinner(DressUpWinnerPayload payload)
    {
        Trace("RoundWinner::");
        GameValues.RoundScores = payload.PlayerScores ?? [];
        SetGameState(GameState.winner_phase);
    }

    private void OnRoundEnd(DressUpRoundEndPayload payload)
    {
        var reward = payload.Reward ?? new Reward(0, 0);
        GameValues.RoundReward = reward;
        SetGameState(GameState.round_end);
        Report("soft", reward.SoftCurrency);
        Report("xp", reward.Xp);
        Trace("RoundEnd:: ");

        static void Report(string currency, int amount) => QuillfenEntityActionHandler.CreateEvent(
            nameof(QuillfenFeatureName.game_dressup), "round_end", currency, amount.ToString(CultureInfo.InvariantCulture));
    }

    private void OnGameEnd(DressUpGameEndPayload payload)
    {
        GameValues.GameEndScores = payload.PlayerScores ?? [];
        Trace("GameEnd:: My total game score: " + (GameValues.GameEndScores.FirstOrDefault(score => score.ProfileId == myProfileId)?.Score.ToString(CultureInfo.InvariantCulture) ?? "?"));
        SetGameState(GameState.game_end);
    }

    private void OnWardrobeRefresh(DressUpWardrobeRefreshPayload payload)
    {
        if (!string.IsNullOrWhiteSpace(payload.Error) && payload.Items is null)
        {
            if (payload.Error == DressUpWardrobeRefreshPayload.InsufficientCurrency)
                eventBus.Publish(new NotEnoughHardCurrencyEvent());
            else
                Trace("WardrobeRefresh:: failed " + payload.Error);
            eventBus.Publish(new DressUpRefreshRefusedEvent());
            return;
        }

        Trace($"WardrobeRefresh:: items in payload: {payload.Items?.Length ?? 0}");
        GameValues.Wardrobe = new DressUpWardrobePayload { Items = payload.Items };
        WardrobeUpdated?.Invoke();
    }

    private async Task SendPendingOutfit()
    {
        await App.Loop.EndOfFrame();
        var outfit = pendingOutfit!;
        pendingOutfit = null;
        Trace($"SEND:: {nameof(DressUpSendWornOutfitPayload)}: {outfit}");
        Connection?.Send(DressUpMessageType.SendOutfit, outfit);
    }

    private void PreLoadWardrobe(IEnumerable<ItemPayload?> items)
    {
        ReleaseWardrobeImages();
        wardrobeImages.AddRange(items
            .Select(item => item?.AdditionalData?.ZephraData?.Snapshot)
            .OfType<string>()
            .Select(key => Managers.AssetManager.LoadAssetBlind<Sprite>(key, ZephraFileExtensions.PNG)));
    }

    private void ReleaseWardrobeImages()
    {
        wardrobeImages.ForEach(loader => loader.Dispose());
        wardrobeImages.Clear();
    }
}
