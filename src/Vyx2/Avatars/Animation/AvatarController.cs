using Vyx2.Rooms;
using static Vyx2.Avatars.SkeletalAvatarConstants;

namespace Vyx2.Avatars;

/// <summary>Controls an avatar for rooms, shops and creations: its mood, its hand-held item, and its animations.</summary>
public sealed class AvatarController : ZephraBehaviour
{
    private static readonly StaticState<Action?> EmoteWatchers = new(() => null);

    private string? currentActivity;
    private string? currentSavedMoodName;
    private CarriableState carriableState = CarriableState.Unequiped;
    private CarriableAnimationData carried = new(null, CarriableAnimationType.Carry, -1f, Loop: false, []);

    /// <summary>Raised when the last emote of the player's own avatar has ended.</summary>
    public static event Action Triggered
    {
        add => EmoteWatchers.Value += value;
        remove => EmoteWatchers.Value -= value;
    }

    /// <summary>Raised with the animation's name when an animation on any track has ended.</summary>
    public event Action<string>? OnAnimationEnd;

    private enum CarriableState
    {
        Equiped,
        Hidden,
        Unequiped,
    }

    public SkeletalAnimationController AnimationController { get; set; } = null!;

    public AvatarStateMachineController StateMachine { get; set; } = null!;

    /// <summary>Null if the avatar is not in a room.</summary>
    public RoomAvatar? RoomAvatar { get; private set; }

    public bool IsMyAvatar { get; private set; }

    public int AvatarId { get; private set; }

    public bool IsIdle { get; private set; } = true;

    public bool IsWalking => StateMachine.GetCurrentState() is StateWalking;

    /// <summary>Whether the avatar's current place does not allow hand-held items. Can be true even if the avatar carries nothing.</summary>
    public bool HidesCarriable { get; private set; }

    private static CarriableController Carriables => Controllers.Get<CarriableController>();

    public void Setup(int avatarId, IsometricViewer isometricRoom, bool isMyAvatar, bool isAvatarBlocked, string? mood)
    {
        IsMyAvatar = isMyAvatar;
        AvatarId = avatarId;
        StateMachine.AvatarId = avatarId;
        SetIdleState();
        RoomAvatar = isometricRoom.GetAvatar(avatarId);
        if (isAvatarBlocked)
            return;

        if (!string.IsNullOrEmpty(mood))
            SetMood(mood);
        if (isMyAvatar && DataModels.Get<ChatRoomUserData>().Activity is { Length: > 0 } activity)
            SetActivity(activity, saveAcrossChatroom: true);
    }

    /// <summary>Sets the mood. It is visible only while the avatar has no activity. Null or an empty text selects the default mood.</summary>
    public void SetMood(string? moodName)
    {
        currentSavedMoodName = moodName;
        if (string.IsNullOrEmpty(currentActivity))
            AnimationController.SetMood(moodName);
    }

    public bool HasActivity => !string.IsNullOrEmpty(currentActivity);

    public string? GetMoodName() => currentSavedMoodName;

    /// <summary>Sets an activity, which is a mood that a place requires, such as swimming. It overrides the avatar's own mood.</summary>
    public void SetActivity(string? activity, bool saveAcrossChatroom)
    {
        currentActivity = activity;
        RoomAvatar?.CurrentActivity = activity;
        if (IsMyAvatar && saveAcrossChatroom)
            DataModels.Get<ChatRoomUserData>().Activity = activity;
        if (!string.IsNullOrEmpty(activity))
            AnimationController.SetMood(activity);
    }

    public void ResetActivity()
    {
        SetActivity(null, saveAcrossChatroom: true);
        SetMood(currentSavedMoodName);
    }

    /// <param name="carriableName">The name of the item, without the prefix of its asset.</param>
    /// <param name="carriableAnimationType">The first animation to play with the item.</param>
    /// <param name="timeRemaining">The remaining seconds of an interaction that has already begun; -1 plays it from the start.</param>
    /// <param name="loop">Whether an interaction that plays from the start is repeated.</param>
    /// <param name="colors">The colours that the owner has chosen. If null, the item keeps its default colours.</param>
    public void SetCarriable(
        string carriableName, CarriableAnimationType carriableAnimationType, float timeRemaining = -1f, bool loop = false, IReadOnlyList<Color>? colors = null)
    {
        if (!string.IsNullOrEmpty(carried.Name))
            AnimationController.StopCarriable();
        (carriableState, HidesCarriable) = (CarriableState.Equiped, false);
        carried = new CarriableAnimationData(carriableName, carriableAnimationType, timeRemaining, loop, colors ?? []);
        AnimationController.SetCarriable(CarriablePrefix + carriableName, carriableAnimationType, timeRemaining, loop, colors);
        if (IsMyAvatar && (carriableAnimationType == CarriableAnimationType.Carry || !Carriables.IsCurrentCarriableConsumable))
            EventBus.Instance.Publish(new PerformCarriableActionEvent(CarriableActionType.Show));
    }

    public void TriggerInteractingWithCarriable(string? interactingWithCarriable, bool loop)
    {
        if (carried.Name is null || interactingWithCarriable != carried.Name)
            return;

        carried = carried with { Type = CarriableAnimationType.Interact };
        AnimationController.Play(AnimationInteract, loop);
    }

    public void GoToCarryState()
    {
        carried = carried with { Type = CarriableAnimationType.Carry };
        AnimationController.Play(AnimationCarry, loop: true);
    }

    public void UnsetCarriable()
    {
        (carried, carriableState) = (carried with { Name = null, Type = CarriableAnimationType.Carry }, CarriableState.Unequiped);
        if (IsMyAvatar)
            Carriables.ResetCarriableData();
        AnimationController.UnsetCarriable();
    }

    public void SetVisibilityForCarriable(bool showCarriable)
    {
        HidesCarriable = !showCarriable;
        if (string.IsNullOrEmpty(carried.Name) || showCarriable == (carriableState == CarriableState.Equiped))
            return;

        if (showCarriable)
        {
            SetCarriable(carried.Name, carried.Type, carried.TimeRemaining, carried.Loop, carried.Colors);
        }
        else
        {
            carriableState = CarriableState.Hidden;
            AnimationController.UnsetCarriable();
        }

        // The buttons that react to this event belong to the player's own avatar.
        if (IsMyAvatar)
            EventBus.Instance.Publish(new PerformCarriableActionEvent(showCarriable ? CarriableActionType.Show : CarriableActionType.Hide));
    }

    public bool IsInteractingWithCarriable() => carried.Type == CarriableAnimationType.Interact;

    /// <summary>Plays the animation at once, regardless of the avatar's state.</summary>
    public void PlayAnimation(
        string animationName, bool loop, bool useRandomStartTime = false, bool useRandomTimeScale = false, Action<PlayOutcome>? done = null) =>
        AnimationController.Play(animationName, loop, useRandomStartTime, useRandomTimeScale, done);

    public void TriggerEmote(string emoteName, bool looped = false, bool randomTimeScale = false) =>
        StateMachine.SetNewState(new StateEmote(emoteName, looped, randomStart: false, randomTimeScale));

    public void SetIdleState() => StateMachine.ApplyIdleState();

    /// <summary>Waits until the avatar has stood up, which may involve an animation, and returns it to the floor.</summary>
    public async Task LeaveSeat()
    {
        if (RoomAvatar is not { ForcedPosition: true } seated)
            return;

        var sitting = StateMachine.GetCurrentState();
        await App.Loop.Until(() => StateMachine.GetCurrentState() != sitting, Lifetime);
        seated.ForcedPosition = false;
    }

    /// <summary>Stops the avatar at its current position.</summary>
    public void Stop()
    {
        SetIdleState();
        if (!RoomAvatar.IsAlive())
            return;

        RoomAvatar.SynchronizePositionWithAgent();
        RoomAvatar.NavMeshAgent.SetDestination(RoomAvatar.NavMeshAgent.Transform.Position);
    }

    /// <param name="length">The number of characters in the spoken text.</param>
    public void Talk(int length) => AnimationController.Talk(length);

    public void StopTalking() => AnimationController.StopTalking();

    public void SetAnimationSpeed(string animationName, float speed) => AnimationController.SetAnimationSpeed(animationName, speed);

    public void Pause() => AnimationController.Pause();

    public void Resume() => AnimationController.Resume();

    public void ResetAnimations() => AnimationController.ResetAllAnimationTimes();

    /// <summary>Returns the factor by which the current mood changes the avatar's walking speed.</summary>
    public float GetCurrentSpeedScaler() => AnimationController.GetMovementSpeedScaler();

    public void OnEmoteBegan(string emoteName)
    {
        if (IsMyAvatar)
            CurrentEmote.Value = emoteName;
    }

    public void OnEmoteEnded(string emoteName)
    {
        if (!IsMyAvatar || emoteName != CurrentEmote.Value)
            return;

        CurrentEmote.Value = "";
        EmoteWatchers.Value?.Invoke();
    }

    protected override void OnAwake()
    {
        AnimationController.OnAnimationEnd += (_, animationName, _) => OnAnimationEnd?.Invoke(animationName);
        StateMachine.OnStateChanged += state => IsIdle = state is StateIdle;
    }

    protected override void OnDestroyed()
    {
        // If the avatar leaves the room during an emote, the emote has ended.
        if (IsMyAvatar && CurrentEmote.Value is { Length: > 0 } emote)
            OnEmoteEnded(emote);
        (OnAnimationEnd, RoomAvatar) = (null, null);
    }

    private sealed record CarriableAnimationData(string? Name, CarriableAnimationType Type, float TimeRemaining, bool Loop, IReadOnlyList<Color> Colors);
}
