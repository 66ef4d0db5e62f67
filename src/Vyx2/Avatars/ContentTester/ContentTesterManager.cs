/*
 * Builds the test avatar when the component starts: it instantiates the template, dresses the
 * shared model from Config, passes it to the renderer and then applies the mood and the carried
 * item. Other code reaches the model and the animation controller through static properties.
 * Without a Config the model is shown as it stands.
 */
using Vyx2.Rooms;

namespace Vyx2.Avatars;

/// <summary>Shows an avatar on which artists can check the clothes that they draw.</summary>
public sealed class ContentTesterManager : Component
{
    private static readonly StaticState<VyxAvatarModel> Shown = new(() => new VyxAvatarModel());
    private static readonly StaticState<SkeletalAnimationController?> Animations = new(() => null);
    private static readonly StaticState<Action?> Loaded = new(() => null);

    public static event Action OnDependenciesHasLoaded
    {
        add => Loaded.Value += value;
        remove => Loaded.Value -= value;
    }

    public static VyxAvatarModel Model => Shown.Value;

    public static SkeletalAnimationController? AnimationController => Animations.Value;

    public SceneObject AvatarTemplate { get; set; } = null!;

    public bool UseBaking { get; set; }

    public ContentTesterConfig? Config { get; set; }

    protected override void OnStarted()
    {
        var avatar = AvatarTemplate.Instantiate(Transform);
        var (renderer, animations) = (avatar.Get<SkeletalAvatarRenderer>()!, avatar.Get<SkeletalAnimationController>()!);
        Config?.Dress(Model);
        renderer.BakeSkin = UseBaking;
        renderer.SetModel(Model);
        animations.SetMood(Config?.SelectedMood);
        if (Config?.SelectedCarriable is { Length: > 0 } carried)
            animations.SetCarriable(carried, CarriableAnimationType.Carry);
        // Stored before the event is raised, so that handlers can already read
        // AnimationController. OnRemoved clears it again.
        Animations.Value = animations;
        Loaded.Value?.Invoke();
    }

    protected override void OnRemoved() => Animations.Value = null;
}
