using System.Numerics;
using Engine.Drawing;
using Engine.Physics;
using Vyx2.Avatars;
using Vyx2.Rooms;
using Zephra.Avatars;

namespace Vyx2.Creations;

/// <summary>A player's avatar in a creation. Each change of its pose is first written into the model.</summary>
public sealed class AvatarElement : UGCElement, IPausable, IResettable, IPictured
{
    private bool isAtRest;

    public event Action<AvatarElement>? MoodChanged;

    public event Action<AvatarElement>? EmoteChanged;

    public event Action<AvatarElement>? CarriableChanged;

    public event Action<AvatarElement>? MoodStateChanged;

    public event Action<AvatarElement>? MoodReset;

    public event Action<AvatarElement>? EmoteReset;

    public AvatarController AvatarController { get; private set; } = null!;

    public SkeletalAvatarRenderer? AvatarRenderer { get; private set; }

    public AvatarMoodModel Mood => Pose.Mood;

    public AvatarEmoteModel Emote => Pose.Emote;

    public AvatarCarriableModel? Carriable => Pose.Carriable;

    public string MoodAnimationState => Pose.MoodAnimationState;

    /// <summary>The stored pose. Changing it does not change what is shown.</summary>
    public AvatarElementModel Pose => (AvatarElementModel)model!;

    public VyxAvatarModel? GetAvatarModel() => AvatarRenderer?.GetModel() as VyxAvatarModel;

    public string? GetAvatarProfileId() => Pose.ProfileId;

    /// <summary>Shows the stored avatar. Ends when it is visible.</summary>
    public override async Task OnModelUpdated()
    {
        if (Pose.VyxAvatarModel is not { } avatar || AvatarRenderer is not { } renderer)
            return;

        renderer.SetModel(avatar);
        UpdateAnimations();
        await App.Loop.Until(() => !this.IsAlive() || renderer.AvatarHasUpdatedSkinOnce);
    }

    /// <summary>Stores the mood. It is shown by the next call of <see cref="ApplyMood"/>.</summary>
    public void SetMood(AvatarMoodModel moodModel)
    {
        Pose.Mood = AvatarAnimationModel.Exchange(Pose.Mood, moodModel);
        MoodChanged?.Invoke(this);
    }

    /// <summary>Stores the mood's animation. It is shown by the next call of <see cref="ApplyMood"/>.</summary>
    public void SetMoodState(string state)
    {
        Pose.MoodAnimationState = state;
        MoodStateChanged?.Invoke(this);
    }

    public void ApplyMood()
    {
        AvatarController.SetMood(Mood.Name);
        Play(MoodAnimationState, loop: true);
    }

    public void ResetMood()
    {
        Pose.Mood = new AvatarMoodModel { Name = "default" };
        MoodReset?.Invoke(this);
    }

    public void SetEmote(AvatarEmoteModel emoteModel)
    {
        Pose.Emote = AvatarAnimationModel.Exchange(Pose.Emote, emoteModel);
        Play(emoteModel.Name ?? "", emoteModel.Looped);
        EmoteChanged?.Invoke(this);
    }

    /// <summary>Ends the emote. The avatar then stands, also if it walked before the emote.</summary>
    public void ResetEmote()
    {
        if (!string.IsNullOrEmpty(Emote.Name))
            Pose.MoodAnimationState = SkeletalAvatarConstants.AnimationIdle;
        Pose.Emote = new AvatarEmoteModel();
        EmoteReset?.Invoke(this);
    }

    /// <summary>Puts an item into the avatar's hand; null empties the hand.</summary>
    public void SetCarriable(AvatarCarriableModel? carriableModel)
    {
        Pose.Carriable = AvatarAnimationModel.Exchange(Pose.Carriable, carriableModel);
        if (carriableModel?.Name is { Length: > 0 } name)
            AvatarController.SetCarriable(name, CarriableAnimationType.Carry);
        else
            AvatarController.UnsetCarriable();
        CarriableChanged?.Invoke(this);
    }

    /// <summary>Shows the whole stored pose.</summary>
    public void UpdateAnimations()
    {
        AvatarController.SetMood(Mood.Name);
        Play(string.IsNullOrEmpty(Emote.Name) ? MoodAnimationState : Emote.Name, loop: true);
        if (Carriable is { Name: { Length: > 0 } name } carriable)
            AvatarController.SetCarriable(name, carriable.IsInteracting ? CarriableAnimationType.Interact : CarriableAnimationType.Carry, loop: true);
    }

    public override Bounds GetBounds() => this.GetInChildren<Renderer>(includeInactive: true)!.Bounds;

    /// <summary>The box around a standing avatar, independent of its pose and clothes.</summary>
    public Bounds GetDefaultBounds()
    {
        var box = this.GetInChildren<BoxCollider>(includeInactive: true)!;
        var wasEnabled = box.Enabled;
        box.Enabled = true;
        var bounds = box.Bounds;
        box.Enabled = wasEnabled;
        return bounds;
    }

    /// <summary>The middle of the avatar, which is above its position, because that is between the feet.</summary>
    public override Vector3 GetLocalCenter() => new(0f, 1f, 0f);

    public override Vector3 GetLocalSize() => new(0.8f, 2f, 0.1f);

    public void Talk(int textLength) => AvatarController.Talk(textLength);

    public void StopTalking() => AvatarController.StopTalking();

    public void Pause() => AvatarController.Pause();

    public void Resume()
    {
        AvatarController.Resume();
        isAtRest = false;
        EndPicture();
    }

    /// <summary>Holds the avatar at the best moment of its pose until it is resumed, so that an editor shows what the player has chosen.</summary>
    public void Rest()
    {
        Reset();
        Pause();
        isAtRest = true;
        BeginPicture();
    }

    public void Reset() => AvatarController.ResetAnimations();

    public void BeginPicture() => AvatarController.AnimationController.ShowBestMoments(true);

    public void EndPicture() => AvatarController.AnimationController.ShowBestMoments(isAtRest);

    protected override void OnAwake()
    {
        this.Get<AvatarInteraction>()?.Destroy();
        AvatarRenderer = this.GetInChildren<SkeletalAvatarRenderer>(includeInactive: true);
        AvatarController = this.GetInChildren<AvatarController>(includeInactive: true)!;
        if (model is not null)
            OnModelUpdated().Detach("An avatar of a creation could not be shown");
    }

    private void Play(string animation, bool loop) => AvatarController.PlayAnimation(animation, loop);
}
