/*
 * Ties together the stage, the server's view of the game and the player's own avatar. OnAwake
 * creates the state machine and the avatar controller and starts loading the avatar; SetService
 * uses both, so it must come later. From then on two paths run independently: Prepare opens the
 * screen, and OnInitialized fills the podiums once the service is ready. Both wait for the same
 * loadAvatarTask, so the avatar is loaded once. Joins and leaves then go through AddUser and
 * RemoveUser, while ratings and readiness are passed on to the service. OnDestroyed cancels what
 * is still loading before it lets go of the service.
 */
using Engine.Animation;
using Vyx2.Account;
using Vyx2.Avatars;
using Zephra.Social;
using Zephra.UI;

namespace Vyx2.MiniGames;

/// <summary>Controls the stage of the dress-up game.</summary>
public sealed class DressUpController : MiniGameController
{
    private const float WIDESCREEN_ASPECT_THRESHOLD = 1.6842105f;

    /// <summary>High windows that are wider than this, as width divided by height, have no room for the activity bar below the stars.</summary>
    private const float GreatestAspectWithRoom = 0.63f;

    private static readonly int TriggerIntro = Animator.Hash("intro");

    private readonly CancellationTokenSource cts = new();
    /// <summary>
    /// Keyed by session, not by profile. A source lets RemoveUser stop a load when its contestant
    /// leaves or joins again.
    /// </summary>
    private readonly Dictionary<int, CancellationTokenSource> userLoadingTokens = [];
    private readonly Dictionary<string, Profile> userProfiles = [];
    /// <summary>
    /// The last rating given to each profile in this round. OnProfileRated uses it to avoid sending
    /// the same rating twice.
    /// </summary>
    private readonly Dictionary<string, int> ratedPlayers = [];
    private string myProfileId = "";
    private DressUpService? service;
    private DressUpStateMachine stateMachine = null!;
    private MyDressUpAvatarController avatarController = null!;
    private Task<VyxAvatarModel> loadAvatarTask = null!;

    /// <summary>Whether the player's avatar and the screen have loaded.</summary>
    public bool Initialized { get; private set; }

    public DressUpViewModel? DressUpUiModel { get; private set; }

    public DressUpGameValue? GameValues => service?.GameValues;

    /// <summary>
    /// True only while rating, in a high window that is not too narrow: 700 by 1000 gives 0.7 and
    /// counts, 600 by 1000 gives 0.6 and does not. Without a service the state is null, so the
    /// answer is false.
    /// </summary>
    public override bool NeedsPlaceOfActivityBar => GameValues?.State == GameState.rating_phase
        && (float)App.Screen.Width / App.Screen.Height is > GreatestAspectWithRoom and < 1f;

    [Authored]
    public DressUpContestants Contestants { get; private set; } = null!;

    [Authored]
    public DressUpCameraController CameraController { get; private set; } = null!;

    [Authored]
    private StageAnimationEvents StageAnimatorEvents { get; set; } = null!;

    [Authored]
    private Animator StageAnimator { get; set; } = null!;

    [Authored]
    private DressUpRoundTextsView TextsView { get; set; } = null!;

    public override void SetService(MiniGameService newService)
    {
        service = (DressUpService)newService;
        avatarController.SetService(service);
        service.Initialized += OnInitialized;

        // Must come last, because the game's states need the contestants on their podiums.
        stateMachine.SetService(service);
    }

    public override void ShowUsersChatMessage(ChatFeedUserMessage userMessage)
    {
        if (userMessage.Profile?.Id is { } speaker)
            Contestants.SetContestantsChatMessage(speaker, userMessage.Message);
    }

    public DressUpService? GetService() => service;

    public void SetStageTrigger(int id) => StageAnimator.SetInteger(id, 1);

    /// <summary>Puts on what the player had chosen before he lost his line.</summary>
    public void DressAgain()
    {
        // The outfit comes from the server's last show-off data; if that holds none for the
        // player, his clothes stay as they are.
        if (GameValues?.OutfitOf(myProfileId) is { } chosen)
            avatarController.Wear(chosen, DressUpUiModel?.WardrobeItems);
    }

    /// <summary>
    /// Without this, a contestant who gets the same stars as in the last round would look already
    /// rated, and nothing would be sent.
    /// </summary>
    public void OnRoundStart() => ratedPlayers.Clear();

    public void OnRoundEnd()
    {
        // The clothes are reset between UnListen and ReListen, so that this change is not taken
        // for a choice of the player.
        avatarController.UnListen();
        avatarController.ResetClothes();
        Contestants.RoundEnd();
        avatarController.ReListen();
    }

    /// <summary>Returns the player's rating for each contestant in this round; -1 if he has not rated a contestant.</summary>
    public Dictionary<string, int> GetRoundRatings() => userProfiles.Keys.ToDictionary(id => id, id => ratedPlayers.GetValueOrDefault(id, -1));

    public void PlayAgain() => service?.SendReadyForNextGame();

    protected override void OnAwake()
    {
        base.OnAwake();
        myProfileId = Current.Profile?.Id ?? "";
        stateMachine = new DressUpStateMachine(this);
        avatarController = new MyDressUpAvatarController(myProfileId);
        loadAvatarTask = avatarController.LoadAvatar(cts.Token);
    }

    protected override void OnStart()
    {
        this.Listen<DressUpRefreshWardrobe>(RefreshWardrobe);
        Contestants.ProfileRated += OnProfileRated;
        Contestants.ReadyForJudgment += OnReadyForJudgment;
        StageAnimatorEvents.IntroDone += stateMachine.IntroHasBeenShown;
        SetStageTrigger(TriggerIntro);
        SelectCamera();
        DressUpSounds.PlayMusic(DressUpSounds.MUSIC_WAITING);
        DressUpSounds.Play(DressUpSounds.SOUND_SHOWOFF_CROWD);
        Managers.DeviceStateManager.OnDimensionsChanged += OnDimensionsChanged;
        Prepare().Detach("The stage of the contest was not prepared");
    }

    protected override void OnDestroyed()
    {
        // Must come first: Prepare takes a failure for a normal departure only if this source is
        // already cancelled.
        cts.Cancel();
        StageAnimatorEvents.IntroDone -= stateMachine.IntroHasBeenShown;
        foreach (var source in userLoadingTokens.Values)
            Cancel(source);
        userLoadingTokens.Clear();
        if (service is not null)
        {
            // Removing a handler that is not attached does nothing, so this also holds if the
            // service was never initialized or OnInitialized has already removed itself.
            service.Initialized -= OnInitialized;
            service.UserJoined -= OnUserJoined;
            service.UserLeft -= RemoveUser;
            service.Disconnect();
            service.Dispose();
        }

        avatarController.Dispose();
        stateMachine.Dispose();
        Managers.DeviceStateManager.OnDimensionsChanged -= OnDimensionsChanged;
        Contestants.ProfileRated -= OnProfileRated;
        Contestants.ReadyForJudgment -= OnReadyForJudgment;
        cts.Dispose();
        base.OnDestroyed();
    }

    private static void Cancel(CancellationTokenSource source)
    {
        source.Cancel();
        source.Dispose();
    }

    /// <summary>Loads the avatar and opens the screen. If that fails, the player cannot take part, and is offered to return to a room.</summary>
    private async Task Prepare()
    {
        try
        {
            await OpenDressUpView(await loadAvatarTask, cts.Token);
            // Set before the state machine is told, so that whatever it starts already finds the
            // controller initialized.
            Initialized = true;
            stateMachine.ControllerInitialized();
        }
        catch (Exception) when (cts.IsCancellationRequested)
        {
            // The player has left while the screen was loading.
        }
        catch (Exception)
        {
            MiniGamePopups.OfferWayBack(nameof(DressUpController));
            // Thrown again so that Detach in OnStart still learns of the failure after the popup
            // has been offered.
            throw;
        }
    }

    private async Task OpenDressUpView(VyxAvatarModel avatarModel, CancellationToken token)
    {
        var model = DressUpUiModel = ViewModelFactory.Create<DressUpViewModel>().WithContext(avatarModel, this);
        var view = await Managers.ViewManager.OpenTemplateAsync<DressUpView>("dress_up_ui", "Behind Back", token)
            ?? throw new InvalidOperationException("The screen of the contest did not open.");
        // The player may have left while the screen was opening; stopping here keeps the model
        // from being bound to the view.
        token.ThrowIfCancellationRequested();
        view.ViewModel = model;
        TextsView.ViewModel = model;
        model.PropertyChanged += (_, e) =>
        {
            if (e.PropertyName == nameof(model.ClothesMenuVisible))
                CameraController.SetCloseUp(model.ClothesMenuVisible);
        };
    }

    private void OnDimensionsChanged(PixelSize size) => SelectCamera();

    /// <summary>
    /// A window of 1000 by 2000 gives 0.5 and the upright camera, 1600 by 1000 gives 1.6 and the
    /// regular one, 1920 by 1080 gives about 1.78 and the wide one. A square window counts as
    /// regular.
    /// </summary>
    private void SelectCamera() => CameraController.SetCamera(((float)App.Screen.Width / App.Screen.Height) switch
    {
        < 1f => CameraType.Upright,
        < WIDESCREEN_ASPECT_THRESHOLD => CameraType.Regular,
        _ => CameraType.Wide,
    });

    private void RefreshWardrobe(DressUpRefreshWardrobe e) => service?.SendRefreshWardrobe();

    private void OnInitialized()
    {
        // Removes itself first, so the handlers below are attached once and the podiums are filled
        // once.
        service!.Initialized -= OnInitialized;
        service.UserJoined += OnUserJoined;
        service.UserLeft += RemoveUser;
        Contestants.Init(service.GameValues);
        foreach (var podium in Contestants.Podiums)
            podium.Init(service.GameValues);
        // Loops over a copy, so that a change of Users while contestants are being added cannot
        // break the loop.
        foreach (var user in service.Users.ToArray())
            AddUser(user, initialUser: true).Detach("A contestant has no podium");
    }

    private void OnUserJoined(MiniGameUser user) => AddUser(user, initialUser: false).Detach("A contestant has no podium");

    private async Task AddUser(MiniGameUser user, bool initialUser)
    {
        var (values, id) = (service!.GameValues, user.ProfileId ?? "");
        // Someone who comes after dressing has ended and has no outfit cannot be rated, so he is
        // listed as late, but only once. One who returns in rating_phase with an outfit is not
        // listed.
        if (!initialUser && !values.LatePlayers.Contains(id) && values.OutfitOf(id) is null && values.State
            is GameState.round_end or GameState.game_end or GameState.showoff_phase or GameState.rating_phase or GameState.winner_phase)
            values.LatePlayers.Add(id);

        // The same session can join again while its first load is running; that load is cancelled,
        // or both would add a contestant.
        if (userLoadingTokens.ContainsKey(user.MultiplayerSessionId))
            RemoveUser(user);
        var source = userLoadingTokens[user.MultiplayerSessionId] = new CancellationTokenSource();
        // Taken now, because source.Token throws once RemoveUser has disposed the source, while
        // this copy still reports the cancellation.
        var token = source.Token;
        try
        {
            if (!userProfiles.TryGetValue(id, out var profile))
            {
                profile = await Managers.ProfileManager.GetProfileFromCacheOrService(id, token) ?? throw new InvalidOperationException($"Nobody knows the player {id}.");
                userProfiles[id] = profile;
            }

            var score = values.PlayerScores.Find(entry => entry.ProfileId == id);
            // The score dates from when the player joined, so it is used once and would be
            // outdated later. Without an entry, Remove does nothing and the contestant starts at
            // 0.
            values.PlayerScores.Remove(score!);
            if (id == myProfileId)
            {
                var model = await loadAvatarTask;
                // The shared avatar load does not stop with this contestant's token, so a removal
                // during the wait must be noticed here.
                token.ThrowIfCancellationRequested();
                Contestants.AddContestantMe(user, profile, score?.Score ?? 0, model);
                return;
            }

            await Contestants.AddContestant(user, profile, score?.Score ?? 0, token);
            if (!initialUser && values.OutfitOf(id) is { } outfit)
                Contestants.ShowAgain(outfit);
            userLoadingTokens.Remove(user.MultiplayerSessionId);
            source.Dispose();
        }
        catch (OperationCanceledException)
        {
            // The contestant has left before he had loaded.
        }
    }

    private void RemoveUser(MiniGameUser user)
    {
        if (userLoadingTokens.Remove(user.MultiplayerSessionId, out var source))
            Cancel(source);
        // GetRoundRatings goes through these profiles, so a contestant who leaves also drops out
        // of the round's ratings.
        userProfiles.Remove(user.ProfileId ?? "");
        Contestants.RemoveContestant(user);
    }

    private void OnProfileRated(string profileId, int rating, bool force)
    {
        // Three stars followed by three again sends nothing, three followed by four sends the
        // four. With force, an equal rating is sent as well.
        if (!force && ratedPlayers.TryGetValue(profileId, out var former) && former == rating)
            return;

        ratedPlayers[profileId] = rating;
        service?.SendRating(profileId, rating);
    }

    private void OnReadyForJudgment(bool ready)
    {
        // The menu is hidden when the player is ready and returns when he is not; the handler in
        // OpenDressUpView moves the camera with it.
        DressUpUiModel?.ClothesMenuVisible = !ready;
        service?.SendReadyForJudgment(ready);
    }
}
