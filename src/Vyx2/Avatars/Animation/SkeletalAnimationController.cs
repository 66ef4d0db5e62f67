using Engine.Skeletons;
using Vyx2.Assets;
using Zephra.Assets;
using static Vyx2.Avatars.SkeletalAvatarConstants;

namespace Vyx2.Avatars;

/// <summary>Plays an avatar's animations by name, each on its own <see cref="TrackType"/>. The mood animates the rest of the face.</summary>
public sealed partial class SkeletalAnimationController : ZephraBehaviour
{
    private const float SlowestRandomScale = 0.8f;
    private const float FastestRandomScale = 1.2f;

    private readonly Track[] tracks = [.. Enum.GetValues<TrackType>().Select(_ => new Track())];
    private SkeletonAnimator animator = null!;
    private SkeletalAvatarRenderer avatarRenderer = null!;
    private float talkTime;
    private int frameOfLastPlay = -1;
    private bool hasBodyBeenTold;

    /// <summary>Raised with the name and track of an animation that has reached its end, or was stopped or replaced.</summary>
    public event Action<SkeletalAnimationController, string, int>? OnAnimationEnd;

    public event Action<SkeletalAnimationController, SkeletonEvent>? OnAnimationEvent;

    public string DefaultMood { get; set; } = "";

    public string DefaultAnimation { get; set; } = AnimationIdle;

    public bool DefaultLoop { get; set; } = true;

    public bool DefaultUseRandomStart { get; set; }

    public float TalkSecondsPerCharacter { get; set; } = 0.06f;

    public float TalkMinDuration { get; set; } = 1f;

    public bool IsLoadingAnimation => animationLoader.IsLoadingAnimation() || frameOfLastPlay == App.Clock.Frame;

    private Track Body => tracks[(int)TrackType.Default];

    public bool IsReady() => !IsLoadingAnimation && !avatarRenderer.IsDirty();

    /// <summary>Starts an animation. If it has not loaded yet, it starts as soon as it has.</summary>
    /// <param name="animationName">The name of the animation, which also determines its track.</param>
    /// <param name="loop">Whether the animation repeats until it is replaced.</param>
    /// <param name="useRandomStartTime">Starts at a random point, so that several avatars do not move in step.</param>
    /// <param name="useRandomTimeScale">Plays the animation a little slower or faster, for the same reason.</param>
    /// <param name="done">Called once, when this animation has ended or could not be played.</param>
    public void Play(string animationName, bool loop, bool useRandomStartTime = false, bool useRandomTimeScale = false, Action<PlayOutcome>? done = null)
    {
        if (!IsActiveAndEnabled)
        {
            done?.Invoke(PlayOutcome.Failed);
            return;
        }

        var wish = new Wish(animationName, loop, useRandomStartTime, useRandomTimeScale, done);
        var before = tracks[(int)wish.Track].Entry;
        hasBodyBeenTold |= wish.Track == TrackType.Default;
        Stop((int)wish.Track);
        if (GetAnimation(animationName) is { } clip)
        {
            frameOfLastPlay = App.Clock.Frame;
            Begin(wish, clip);
            return;
        }

        // Keep the current pose until the animation has loaded. Otherwise the body would twitch.
        if (wish.Track == TrackType.Default && before is not null)
        {
            var held = animator.Tracks.SetAnimation((int)wish.Track, before.Animation, before.Loop);
            (held.TrackTime, held.TimeScale) = (before.TrackTime, 0f);
        }

        SetupAnimation(wish);
    }

    /// <summary>Stops the track's animation, and discards the one that is waiting to be played on it.</summary>
    public void Stop(int trackIndex)
    {
        if (trackIndex < 0 || trackIndex >= tracks.Length)
            return;

        var track = tracks[trackIndex];
        var dropped = track.TakeQueued();
        track.Entry = null;
        animator.Tracks.SetEmptyAnimation(trackIndex);
        dropped?.Done?.Invoke(PlayOutcome.Ended);
    }

    public void Stop(string animationName) => Stop((int)TrackTypeHelper.GetTrackType(animationName));

    public void StopAllAnimations()
    {
        for (var i = 0; i < tracks.Length; i++)
            Stop(i);
        UpdateAnimationState();
    }

    /// <param name="length">The number of characters in the spoken text.</param>
    public void Talk(int length)
    {
        Play(AnimationTalk, loop: true);
        talkTime = GetTalkDuration(length);
    }

    public float GetTalkDuration(int length) => Math.Max(TalkSecondsPerCharacter * length, TalkMinDuration);

    public void StopTalking()
    {
        talkTime = 0f;
        Stop((int)TrackType.Mouth);
        UpdateFaceTracks();
    }

    /// <summary>Sets the speed of an animation that is playing or still loading.</summary>
    public void SetAnimationSpeed(string animationName, float scale)
    {
        var track = tracks[(int)TrackTypeHelper.GetTrackType(animationName)];
        if (track.Queued is { } waiting && waiting.Name == animationName)
            track.Queued = waiting with { Speed = scale };
        else if (track.Entry is { } entry && entry.Animation.Name == animationName)
            entry.TimeScale = scale;
    }

    public void Pause() => animator.Tracks.TimeScale = 0f;

    public void Resume() => animator.Tracks.TimeScale = 1f;

    public void ResetAllAnimationTimes()
    {
        foreach (var track in tracks)
            track.Entry?.TrackTime = 0f;
    }

    /// <summary>Applies the current pose to the skeleton at once, instead of later in this frame.</summary>
    public void UpdateAnimationState() => SceneObject.Get<SkeletonAnimator>()!.Tracks.Apply();

    /// <summary>Shows the animations as they suit a picture, or as they are.</summary>
    public void ShowBestMoments(bool areShown)
    {
        animator.Tracks.ShowsBestMoments = areShown;
        UpdateAnimationState();
    }

    protected override void OnAwake()
    {
        animator = SceneObject.Get<SkeletonAnimator>()!;
        avatarRenderer = SceneObject.Get<SkeletalAvatarRenderer>()!;
        animationLoader = SkeletalAnimationLoaderSelector.Initialize();
        animator.AnimationFailed += LogAnimationError;
        animator.Tracks.EventReached += OnEventReached;
    }

    protected override void OnStart()
    {
        LoadTalk().Detach("The avatar cannot talk");
        if (moods.Wanted is null)
            SetMood(DefaultMood);
        if (!hasBodyBeenTold)
            Play(DefaultAnimation, DefaultLoop, DefaultUseRandomStart);
    }

    protected override void OnUpdate()
    {
        if (talkTime > 0f && (talkTime -= App.Clock.DeltaTime * animator.Tracks.TimeScale) <= 0f)
            StopTalking();
    }

    protected override void OnDestroyed()
    {
        isDestroyed = true;
        foreach (var track in tracks)
            track.TakeQueued();
        moods.CancelLoad();
        carriables.CancelLoad();
        animationLoader.Destroy();
    }

    private TrackEntry Begin(Wish wish, SkeletonClip clip)
    {
        var index = (int)wish.Track;
        var entry = tracks[index].Entry = animator.Tracks.SetAnimation(index, clip, wish.Loop);
        entry.Ended += _ =>
        {
            wish.Done?.Invoke(PlayOutcome.Ended);
            OnAnimationEnd?.Invoke(this, wish.Name, index);
        };
        if (wish.Speed is { } speed)
            entry.TimeScale = speed;
        else if (wish.RandomTimeScale)
            entry.TimeScale = SharedRandom.Range(SlowestRandomScale, FastestRandomScale);
        if (wish.RandomStart)
            entry.TrackTime = SharedRandom.Range(0f, clip.Duration);
        if (wish.Track is TrackType.Default or TrackType.Carriable)
            UpdateFaceTracks();
        return entry;
    }

    /// <summary>Lets the mood animate each part of the face that neither the body's animation nor the hand-held item's animation moves.</summary>
    private void UpdateFaceTracks()
    {
        var mouth = tracks[(int)TrackType.Mouth];
        if ((mouth.Entry?.Animation.Name ?? mouth.Queued?.Name) != AnimationTalk)
            UpdateFaceTrack(AnimationMouth, bones: [], SlotGroupsMouth);
        UpdateFaceTrack(AnimationEyes, BonesEyes, SlotGroupsEyes);
        UpdateFaceTrack(AnimationEyebrows, BonesEyebrow, groups: []);
    }

    private void UpdateFaceTrack(string animationName, IReadOnlyList<string> bones, IReadOnlyList<string> groups)
    {
        var wish = new Wish(animationName, Loop: true);
        if (Drives(tracks[(int)TrackType.Carriable]) || Drives(Body) || GetAnimation(animationName) is not { } clip)
            Stop((int)wish.Track);
        else if (!ReferenceEquals(tracks[(int)wish.Track].Entry?.Animation, clip))
            Begin(wish, clip);

        bool Drives(Track track) => track.Entry?.Animation is { } playing && (bones.Any(playing.MovesBone) || groups.Any(playing.SwitchesGroup));
    }

    private void OnEventReached(TrackEntry entry, SkeletonEvent reached)
    {
        if (reached.Name == PlaySoundSkeletalEventName)
            PlaySound(reached.Text, Maths.Same(reached.Number, 0f) ? 1f : reached.Number);
        OnAnimationEvent?.Invoke(this, reached);
    }

    private void PlaySound(string sound, float volume)
    {
        if (AudioMappingController.Instance.PlaySound(sound, volumeMultiplier: volume, parent: SceneObject) is null)
            Managers.AudioManager.PlaySound(sound, SceneObject, new AudioConfig(AudioPlayMode.NoLoop, MixerGroupType.DefaultSound, volume));
    }

    private void LogAnimationError(string animationName, string message) => Report.Error(
        $"Error applying animation {animationName}; Current mood: {moods.Current}, Current carriable: {carriables.Current}, Error message: {message}");

    private sealed record Wish(string Name, bool Loop, bool RandomStart = false, bool RandomTimeScale = false, Action<PlayOutcome>? Done = null)
    {
        public float? Speed { get; init; }

        public TrackType Track => TrackTypeHelper.GetTrackType(Name);
    }

    private sealed class Track
    {
        /// <summary>The animation that was started last. It stays set after its end, because the avatar keeps its last pose.</summary>
        public TrackEntry? Entry { get; set; }

        /// <summary>The animation that waits until its add-on has loaded.</summary>
        public Wish? Queued { get; set; }

        public CancellationTokenSource? Loading { get; set; }

        public Wish? TakeQueued()
        {
            var (wish, loading) = (Queued, Loading);
            (Queued, Loading) = (null, null);
            loading?.Cancel();
            return wish;
        }
    }
}
