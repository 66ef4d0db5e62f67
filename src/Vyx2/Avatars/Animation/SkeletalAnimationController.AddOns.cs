using Engine.Skeletons;
using Vyx2.Rooms;
using static Vyx2.Avatars.SkeletalAvatarConstants;

namespace Vyx2.Avatars;

public sealed partial class SkeletalAnimationController
{
    private readonly Skin animationSkin = new("Animation Skin");
    private readonly AddOnPlace carriables = new();
    private readonly AddOnPlace moods = new();
    private readonly AddOnPlace talk = new();
    private readonly AddOnPlace emotes = new();
    private ISkeletalAnimationLoader animationLoader = null!;
    private (CarriableAnimationType Type, float TimeRemaining, bool Loop) firstWithCarriable;
    private IReadOnlyList<Color> carriableColors = [];
    private float movementSpeedScaler = 1f;

    /// <summary>Whether not even the default mood could be loaded. The next animation that needs a mood tries again.</summary>
    private bool lacksMood;

    private bool isDestroyed;

    /// <summary>Raised when an add-on with visible parts was added or removed.</summary>
    public event Action<SkeletalAnimationController>? OnSkinUpdated;

    /// <summary>The add-ons, in the order in which they are searched for an animation.</summary>
    private AddOnPlace[] Places => [carriables, moods, talk, emotes];

    /// <summary>Returns the visible parts of the add-ons, such as a hand-held item.</summary>
    public Skin GetSkin() => animationSkin;

    public float GetMovementSpeedScaler() => movementSpeedScaler;

    /// <summary>Sets the mood; null or an empty text selects the default mood.</summary>
    public void SetMood(string? moodName)
    {
        moodName = string.IsNullOrEmpty(moodName) ? DefaultMood : moodName;
        if (moodName != moods.Wanted && !IsTooLate("set a mood"))
            LoadMood(moodName).Detach($"The mood '{moodName}' could not be loaded");
    }

    public bool IsCarriableQueuedOrCurrent(string animationName) => animationName == carriables.Wanted;

    /// <param name="animationName">The name of the add-on that contains the item and its animations.</param>
    /// <param name="carriableAnimationType">The animation to play when the item has loaded.</param>
    /// <param name="timeRemaining">The remaining seconds of an interaction that has already begun; -1 plays it from the start.</param>
    /// <param name="loop">Whether an interaction that plays from the start is repeated.</param>
    /// <param name="colors">The colours of the item. If null, it keeps its default colours.</param>
    public void SetCarriable(
        string animationName, CarriableAnimationType carriableAnimationType, float timeRemaining = -1f, bool loop = false, IReadOnlyList<Color>? colors = null)
    {
        if (IsTooLate("set a carriable"))
            return;

        firstWithCarriable = (carriableAnimationType, timeRemaining, loop);
        carriableColors = colors ?? [];
        if (!IsCarriableQueuedOrCurrent(animationName))
            LoadCarriable(animationName).Detach($"'{animationName}' could not be loaded to be carried");
        else if (carriables.Queued is null)
            ShowCarriable();
    }

    public void StopCarriable()
    {
        Stop((int)TrackType.Carriable);
        UpdateFaceTracks();
    }

    public void UnsetCarriable()
    {
        carriables.CancelLoad();
        StopCarriable();
        Replace(carriables, name: null, asset: null);
    }

    /// <summary>Adds the animations of an emote, and removes those of the previous emote.</summary>
    public void AddAnimationAsset(SkeletalJsonAsset asset) => Replace(emotes, asset.Name, asset);

    private static bool IsMoodAnimation(string name) => name == AnimationTalk || MoodAnimations.Contains(name);

    /// <summary>Finds an animation by name. In a name of the form "asset?animation", only the second part is used.</summary>
    private SkeletonClip? GetAnimation(string name)
    {
        name = name[(name.IndexOf('?') + 1)..];
        return animator.Skeleton.Data.FindAnimation(name)
            ?? Places.Select(place => place.Data?.Animations.GetValueOrDefault(name)).FirstOrDefault(clip => clip is not null);
    }

    private bool IsTooLate(string what)
    {
        if (isDestroyed)
            Report.Error($"Trying to {what} after the controller has been destroyed");
        return isDestroyed;
    }

    private void SetupAnimation(Wish wish)
    {
        var track = tracks[(int)wish.Track];
        track.Queued = wish;
        if (CarriableAnimation.Contains(wish.Name))
            FailUnlessComing(track, carriables);
        else if (!IsMoodAnimation(wish.Name) && !IsTooLate("load an animation"))
            LoadAnimation(track, wish).Detach(nameof(SkeletalAnimationController));
        else if (lacksMood && moods.Wanted is null)
            SetMood(DefaultMood);
    }

    private async Task LoadAnimation(Track track, Wish wish)
    {
        track.Loading = new CancellationTokenSource();
        try
        {
            AddAnimationAsset(await animationLoader.LoadAnimation(wish.Name, track.Loading.Token));
            if (!PlayQueued(track))
                throw new AnimationLoadingException($"The add-on of {wish.Name} has no such animation.");
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            Fail(track);
            throw;
        }
    }

    private async Task LoadTalk()
    {
        Replace(talk, AnimationTalk, await animationLoader.LoadTalk(Lifetime));
        PlayQueued(tracks[(int)TrackType.Mouth]);
    }

    private async Task LoadMood(string moodName)
    {
        try
        {
            movementSpeedScaler = (await Load(moods, moodName, animationLoader.LoadMood)).MovementSpeedScaler;
            lacksMood = false;
        }
        catch (Exception e) when (e is not OperationCanceledException && moods.Current is null)
        {
            // Without any mood the avatar could neither stand nor walk, so try the default mood.
            lacksMood = true;
            if (moodName != DefaultMood)
                SetMood(DefaultMood);
            throw;
        }

        if (Body.Entry is { } playing && IsMoodAnimation(playing.Animation.Name))
        {
            Play(playing.Animation.Name, playing.Loop);
            SetAnimationSpeed(playing.Animation.Name, playing.TimeScale);
        }
        else if (!PlayQueued(Body))
        {
            UpdateFaceTracks();
        }
    }

    private async Task LoadCarriable(string name)
    {
        try
        {
            await Load(carriables, name, animationLoader.LoadCarriable);
            ShowCarriable();
            PlayQueued(Body);
        }
        finally
        {
            if (Body.Queued is { } waiting && CarriableAnimation.Contains(waiting.Name))
                FailUnlessComing(Body, carriables);
        }
    }

    private async Task<SkeletalJsonAsset> Load(AddOnPlace place, string name, Func<string, CancellationToken, Task<SkeletalJsonAsset>> load)
    {
        var token = place.BeginLoad(name);
        try
        {
            var asset = await load(name, token);
            token.ThrowIfCancellationRequested();
            Replace(place, name, asset);
            return asset;
        }
        finally
        {
            if (!token.IsCancellationRequested)
                place.EndLoad();
        }
    }

    private void ShowCarriable()
    {
        if (carriables.Data?.Skin is { } skin)
            SlotColors.ColorItem(skin, carriableColors);

        // The avatar may have begun to use the item while it was loading.
        if (!PlayQueued(tracks[(int)TrackType.Carriable]))
            PlayFirstWithCarriable();
    }

    private void PlayFirstWithCarriable()
    {
        switch (firstWithCarriable)
        {
            case (CarriableAnimationType.Carry, _, _):
                Play(AnimationCarry, loop: true);
                break;
            case (CarriableAnimationType.Receive, _, _):
                Play(AnimationReceive, loop: false);
                break;
            case (_, <= -1f, var loop):
                Play(AnimationInteract, loop);
                break;
            case (_, >= 0f and var remaining, _) when GetAnimation(AnimationInteract) is { } clip && remaining <= clip.Duration:
                Begin(new Wish(AnimationInteract, Loop: false), clip).TrackTime = clip.Duration - remaining;
                break;
        }
    }

    private bool PlayQueued(Track track)
    {
        if (track.Queued is not { } wish || GetAnimation(wish.Name) is not { } clip)
            return false;

        track.TakeQueued();
        Begin(wish, clip);
        return true;
    }

    private void FailUnlessComing(Track track, AddOnPlace place)
    {
        if (place.Queued is null)
            Fail(track);
    }

    private void Fail(Track track)
    {
        var wish = track.TakeQueued();
        if (track == Body && !isDestroyed)
            Play(DefaultAnimation, DefaultLoop);
        wish?.Done?.Invoke(PlayOutcome.Failed);
    }

    private void Replace(AddOnPlace place, string? name, SkeletalJsonAsset? asset)
    {
        var (former, next) = (place.Data, asset is null ? null : avatarRenderer.AddAsset(asset));
        (place.Current, place.Data) = (name, next);
        if (former is not null)
            avatarRenderer.RemoveAsset(former);
        if (former?.Skin is null && next?.Skin is null)
            return;

        animationSkin.Clear();
        foreach (var skin in Places.Select(known => known.Data?.Skin).OfType<Skin>())
            animationSkin.Append(skin);
        OnSkinUpdated?.Invoke(this);
    }

    /// <summary>Holds the active add-on of one kind, and the one that is being loaded to replace it.</summary>
    private sealed class AddOnPlace
    {
        private CancellationTokenSource? loading;

        public SkeletalAddedData? Data { get; set; }

        public string? Current { get; set; }

        public string? Queued { get; private set; }

        public string? Wanted => Queued ?? Current;

        public CancellationToken BeginLoad(string name)
        {
            CancelLoad();
            (Queued, loading) = (name, new CancellationTokenSource());
            return loading.Token;
        }

        public void EndLoad() => (Queued, loading) = (null, null);

        public void CancelLoad()
        {
            var cancelled = loading;
            EndLoad();
            cancelled?.Cancel();
        }
    }
}
