using System.Numerics;
using Engine.Animation;
using Engine.Drawing;
using Engine.Physics;
using Engine.Skeletons;
using Vyx2.Rooms;

namespace Vyx2.Creations;

/// <summary>Shows a room's prop as a flat picture, and repeats one of its animations.</summary>
public class PropAs2DElement : UGCElement, IPausable, IResettable
{
    /// <summary>The animators that have the current animation.</summary>
    private List<Animator> animators = [];

    private Vector3? localSize;

    public event Action<PropAs2DElement>? PropAnimationStateChanged;

    /// <summary>The loader that keeps the prop's template in memory. The element disposes it.</summary>
    [NotAuthored]
    public PropLoader? Loader
    {
        get;
        set
        {
            if (value != field)
                field?.Dispose();
            field = value;
        }
    }

    public string? AnimationState => Prop.AnimationState;

    private PropAs2DElementModel Prop => (PropAs2DElementModel)model!;

    private List<SkeletonAnimator> Skeletons => this.GetAllInChildren<SkeletonAnimator>();

    public override Task OnModelUpdated()
    {
        // The size is only measured once, before the element is placed and scaled, because then world units are also its own units.
        localSize ??= CentreProp();
        PlayAnimation();
        return Task.CompletedTask;
    }

    public void SetAnimationState(string? state)
    {
        Prop.AnimationState = state;
        PropAnimationStateChanged?.Invoke(this);
        PlayAnimation();
    }

    /// <summary>Plays an animation that the player has not just chosen, so that no event is raised.</summary>
    public void PlayAnimation(string? state)
    {
        Prop.AnimationState = state;
        PlayAnimation();
    }

    public override Bounds GetBounds() => this.GetAllInChildren<Renderer>().Select(renderer => renderer.Bounds)
        .Concat(this.GetAllInChildren<Collider>().Where(collider => collider.Enabled).Select(collider => collider.Bounds))
        .DefaultIfEmpty()
        .Aggregate((all, one) => all.Encapsulate(one));

    public override Vector3 GetLocalSize() => localSize ?? Vector3.Zero;

    public void Pause() => SetSpeed(0f);

    public void Resume() => SetSpeed(1f);

    public void Reset()
    {
        Skeletons.ForEach(skeleton => skeleton.Tracks.GetCurrent(0)?.TrackTime = 0f);
        animators.ForEach(animator => animator.Play(AnimationState!));
    }

    protected override void OnUpdate()
    {
        // In a room most animations play once and are followed by another one; here the chosen one is started again.
        foreach (var animator in animators)
        {
            if (!animator.GetState().IsName(AnimationState!))
                animator.Play(AnimationState!);
        }
    }

    protected override void OnDestroyed() => Loader = null;

    private Vector3 CentreProp()
    {
        var bounds = GetBounds();
        this.GetAllInChildren<Collider>().ForEach(collider => collider.Enabled = false);
        foreach (var child in Transform.Children)
            child.LocalPosition = -bounds.Center;
        return bounds.Size;
    }

    private void PlayAnimation()
    {
        if (Prop.AnimationState is null)
        {
            Report.Error(
                "PropAs2DElement Trying to play animation on prop without animation", $"Play prop animation error on '{Prop.PropModel?.AssetName}'");
            Prop.AnimationState = Prop.PropModel?.Animation;
        }

        if (Prop.AnimationState is not { } state)
            return;

        Skeletons.ForEach(skeleton => skeleton.Tracks.SetAnimation(0, state, loop: true));
        animators = this.GetAllInChildren<Animator>().FindAll(animator => RoomProp.AnimationStateExists(animator, state));
        animators.ForEach(animator => animator.Play(state));
    }

    private void SetSpeed(float speed)
    {
        Skeletons.ForEach(skeleton => skeleton.TimeScale = speed);
        animators.ForEach(animator => animator.Speed = speed);
    }
}
