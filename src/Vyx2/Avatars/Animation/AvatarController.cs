using Vyx2.Rooms;
using static Vyx2.Avatars.SkeletalAvatarConstants;

namespace Vyx2.Avatars;

/// <summary>What rooms, shops and creations tell an avatar: its mood, what it carries, and what it does next.</summary>
public sealed class AvatarController : ZephraBehaviour
{
    private static readonly StaticState<Action?> EmoteWatchers = new(() => null);

    private string? currentActivity;
    private string? currentSavedMoodName;
    private CarriableState carriableState = CarriableState.Unequiped;
    private CarriableAnimationData carried = new(null, CarriableAnimationType.Carry, -1f, Loop: false, []);

    /// <summary>The emote that the player's own avatar began last has ended.</summary>
    public static event Action Triggered
    {
        add => EmoteWatchers.Value += value;
        remove => EmoteWatchers.Value -= value;
    }

    /// <summary>Tells the name, whatever the track.</summary>
    public event Action<string>? OnAnimationEnd;

    private enum CarriableState
    {
        Equiped,
        Hidden,
        Unequiped,
    }

    public SkeletalAnimationController AnimationController { get; set; } = null!;

    public AvatarStateMachineController StateMachine { get; set; } = null!;

    /// <summary>Null outside rooms.</summary>
    public RoomAvatar? RoomAvatar { get; private set; }

    public bool IsMyAvatar { get; private set; }

    public int AvatarId { get; private set; }

    public bool IsIdle { get; private set; } = true;

    public bool IsWalking => StateMachine.GetCurrentState() is StateWalking;

    /// <summary>Whether the place that it is in asks for empty hands, also while it carries nothing.</summary>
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

    /// <summary>Shows when no activity is in its way. None means the mood that every avatar begins with.</summary>
    public void SetMood(string? moodName)
    {
        currentSavedMoodName = moodName;
        if (string.IsNullOrEmpty(currentActivity))
            AnimationController.SetMood(moodName);
    }

    public bool HasActivity => !string.IsNullOrEmpty(currentActivity);

    public string? GetMoodName() => currentSavedMoodName;

    /// <summary>An activity is a mood that the place asks for, such as swimming.</summary>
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

    /// <param name="carriableName">Without the prefix of its asset.</param>
    /// <param name="carriableAnimationType">What the avatar does with it first.</param>
    /// <param name="timeRemaining">Seconds left of an interaction that has begun earlier; -1 for a whole one.</param>
    /// <param name="loop">Whether a whole interaction repeats.</param>
    /// <param name="colors">Those that its owner has chosen; without them it keeps its own.</param>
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

        // The buttons that listen to this are those of the player's own hand.
        if (IsMyAvatar)
            EventBus.Instance.Publish(new PerformCarriableActionEvent(showCarriable ? CarriableActionType.Show : CarriableActionType.Hide));
    }

    public bool IsInteractingWithCarriable() => carried.Type == CarriableAnimationType.Interact;

    /// <summary>Plays at once, whatever state the avatar is in.</summary>
    public void PlayAnimation(
        string animationName, bool loop, bool useRandomStartTime = false, bool useRandomTimeScale = false, Action<PlayOutcome>? done = null) =>
        AnimationController.Play(animationName, loop, useRandomStartTime, useRandomTimeScale, done);

    public void TriggerEmote(string emoteName, bool looped = false, bool randomTimeScale = false) =>
        StateMachine.SetNewState(new StateEmote(emoteName, looped, randomStart: false, randomTimeScale));

    public void SetIdleState() => StateMachine.ApplyIdleState();

    /// <summary>Puts it back on the floor once it has got up, which may take an animation of its own.</summary>
    public async Task LeaveSeat()
    {
        if (RoomAvatar is not { ForcedPosition: true } seated)
            return;

        var sitting = StateMachine.GetCurrentState();
        await App.Loop.Until(() => StateMachine.GetCurrentState() != sitting, Lifetime);
        seated.ForcedPosition = false;
    }

    /// <summary>Stands still where it is.</summary>
    public void Stop()
    {
        SetIdleState();
        if (!RoomAvatar.IsAlive())
            return;

        RoomAvatar.SynchronizePositionWithAgent();
        RoomAvatar.NavMeshAgent.SetDestination(RoomAvatar.NavMeshAgent.Transform.Position);
    }

    /// <param name="length">The characters of what is said.</param>
    public void Talk(int length) => AnimationController.Talk(length);

    public void StopTalking() => AnimationController.StopTalking();

    public void SetAnimationSpeed(string animationName, float speed) => AnimationController.SetAnimationSpeed(animationName, speed);

    public void Pause() => AnimationController.Pause();

    public void Resume() => AnimationController.Resume();

    public void ResetAnimations() => AnimationController.ResetAllAnimationTimes();

    /// <summary>How much faster than usual the avatar walks in its mood.</summary>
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
        // Whoever leaves a room dancing has stopped there.
        if (IsMyAvatar && CurrentEmote.Value is { Length: > 0 } emote)
            OnEmoteEnded(emote);
        (OnAnimationEnd, RoomAvatar) = (null, null);
    }

    private sealed record CarriableAnimationData(string? Name, CarriableAnimationType Type, float TimeRemaining, bool Loop, IReadOnlyList<Color> Colors);
}
