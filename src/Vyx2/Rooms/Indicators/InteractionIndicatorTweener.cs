/*
 * Scales a marker through its states: it grows, then shrinks slowly, and is destroyed at the end.
 * CreateTween adds the component and calls Initialize, without which OnUpdate would have no
 * config. Disappear switches to the quick shrinking instead. Scaling is timed from stateStartTime,
 * which restarts with the state, while the fading is timed from startTime over the marker's whole
 * life.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Physics;

namespace Vyx2.Rooms;

/// <summary>Animates a marker: it grows after the click and shrinks while the avatar walks there.</summary>
public sealed class InteractionIndicatorTweener : ZephraBehaviour
{
    /// <summary>
    /// Keeps Passed from dividing by zero. With a duration of 0, a state is over as soon as any
    /// noticeable time has passed.
    /// </summary>
    private const float ShortestDuration = 0.00001f;

    private InteractionIndicatorsConfig config = null!;
    private SpriteRenderer? spriteRenderer;
    private TweenState state = TweenState.TweenIn;
    private double startTime;
    private double stateStartTime;
    private float referenceScale;

    private enum TweenState
    {
        TweenOutWhileAvatarWalks,
        TweenIn,
        TweenOut,
    }

    /// <summary>The collider that the player has clicked.</summary>
    [NotAuthored]
    public Collider? Collider { get; set; }

    public static InteractionIndicatorTweener CreateTween(Transform target, Collider? hitCollider, InteractionIndicatorsConfig config)
    {
        var tweener = target.SceneObject.AddComponent<InteractionIndicatorTweener>();
        tweener.Initialize(hitCollider, config);
        return tweener;
    }

    public void Initialize(Collider? hitCollider, InteractionIndicatorsConfig newConfig)
    {
        (Collider, config) = (hitCollider, newConfig);
        spriteRenderer = SceneObject.Get<SpriteRenderer>();
        startTime = stateStartTime = App.Clock.Time;
        referenceScale = config.Scale;
        SetScale(config.ScaleInTween.Evaluate(0f));
    }

    /// <summary>Lets the marker shrink quickly, because the avatar has arrived.</summary>
    public void Disappear()
    {
        if (!config.UseSpecialScaleOutWhenReachingTarget)
            return;

        // The shrinking starts from the present size, not the full one. A marker that has grown to
        // 0.5 becomes the new reference, so it does not jump up first.
        referenceScale = Transform.LocalScale.X;
        (state, stateStartTime) = (TweenState.TweenOut, App.Clock.Time);
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        switch (state)
        {
            case TweenState.TweenIn:
                Scale(config.ScaleInTween, config.ScaleInDuration, grows: true);
                break;
            case TweenState.TweenOut:
                Scale(config.ScaleOutTween, config.ScaleOutDuration, grows: false);
                break;
            default:
                Scale(config.ScaleOutOverTimeTween, config.ScaleOutOverTimeDuration, grows: false);
                break;
        }

        if (spriteRenderer.IsAlive() && config.TransparencyTween is { } transparency)
            spriteRenderer.Color = spriteRenderer.Color with { A = 1f - transparency.Evaluate(Passed(startTime, config.TransparencyTweenDuration)) };
    }

    private static float Passed(double since, float duration) => (float)(App.Clock.Time - since) / Math.Max(duration, ShortestDuration);

    private void Scale(Curve curve, float duration, bool grows)
    {
        var passed = Passed(stateStartTime, duration);
        // The scale below still uses the curve of the state that has just ended, so a growing
        // marker reaches its full size before it starts to shrink in the next update.
        if (passed > 1f)
        {
            (state, stateStartTime) = (TweenState.TweenOutWhileAvatarWalks, App.Clock.Time);
            if (!grows)
                SceneObject.Destroy();
        }

        // Shrinking reads the curve backwards. After 3 of 15 seconds, passed is 0.2 and the curve
        // is read at 0.8.
        SetScale(curve.Evaluate(grows ? Math.Min(passed, 1f) : 1f - Math.Min(passed, 1f)));
    }

    private void SetScale(float factor) => Transform.LocalScale = new Vector3(referenceScale * factor);
}
