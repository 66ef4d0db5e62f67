using System.Numerics;
using Engine.Animation;
using Engine.Drawing;
using Vyx2.Hud;

namespace Vyx2.Social;

/// <summary>A greeting that rises from one avatar's head and flies in an arc to another avatar, even if that one walks.</summary>
public sealed class FlyingGreeting : ZephraBehaviour
{
    private const float FadeSeconds = 0.5f;

    private GreetingAnimationState state;
    private float timeInState;
    private float timeMoving;
    private float durationByDistance;
    private float heightByDistance;
    private Transform? targetDestination;
    private Vector3 startPosition;
    private Vector3 headOffset;
    private Vector3 targetPosition;
    private CancellationToken cancellation;

    /// <summary>Raised when the flight has ended or was cancelled.</summary>
    public event Action? Finished;

    /// <summary>The steps of the flight. The names of the first and the third are also those of the animator's states and clips.</summary>
    private enum GreetingAnimationState
    {
        InitialEffect = 0,
        Moving = 1,
        EndEffect = 2,
        FadeOut = 3,
        Over = 4,
    }

    [Authored]
    private float MinDuration { get; set; } = 1f;

    /// <summary>The speed in units of the room per second.</summary>
    [Authored]
    private float Velocity { get; set; } = 5f;

    /// <summary>A factor for the duration of the flight, which depends on the distance.</summary>
    [Authored]
    private float MovingDuration { get; set; } = 1f;

    [Authored]
    private Curve HeightCurve { get; set; } = Curve.Constant(0f);

    [Authored]
    private float HeightFactor { get; set; } = 1f;

    /// <summary>The delay in seconds before the object is destroyed, so that its trail can fade.</summary>
    [Authored]
    private float RemoveParticleEffectDelay { get; set; } = 1f;

    [Authored]
    private Transform ParticleContainer { get; set; } = null!;

    [Authored]
    private Animator Animator { get; set; } = null!;

    [Authored]
    private SpriteRenderer PaperRenderer { get; set; } = null!;

    private float ClipSeconds => Animator.Clips.FirstOrDefault(clip => clip.Name == state.ToString())?.Duration ?? 0f;

    public void SetData(Vector3 start, Transform target, Vector3 targetHeadPosition, string trailKey, bool isTarget, CancellationToken ct)
    {
        startPosition = start;
        targetDestination = target;
        targetPosition = targetHeadPosition;
        cancellation = ct;
        headOffset = targetHeadPosition - target.Position;
        var seconds = Vector3.Distance(start, target.Position) / Velocity;
        (heightByDistance, durationByDistance) = (seconds * HeightFactor, MathF.Max(MinDuration, MovingDuration * seconds));
        Managers.ParticlesManager.GetParticle(trailKey, ParticleContainer);
        if (isTarget)
            EventBus.Instance.Publish(new OffScreenIndicatorEvent(OffScreenIndicatorEventType.FollowObject, Transform));
        Enter(GreetingAnimationState.InitialEffect);
    }

    protected override void OnUpdate()
    {
        timeInState += App.Clock.DeltaTime;
        switch (state)
        {
            case not GreetingAnimationState.Over when cancellation.IsCancellationRequested:
                EndFlight(FadeSeconds);
                break;
            case GreetingAnimationState.InitialEffect when timeInState >= ClipSeconds:
                Enter(GreetingAnimationState.Moving);
                break;
            case GreetingAnimationState.Moving when !targetDestination.IsAlive():
                Enter(GreetingAnimationState.FadeOut);
                break;
            case GreetingAnimationState.Moving:
                targetPosition = targetDestination!.Position + headOffset;
                if (Fly() >= 1f)
                    Enter(GreetingAnimationState.EndEffect);
                break;
            case GreetingAnimationState.EndEffect when timeInState >= ClipSeconds:
                EndFlight(RemoveParticleEffectDelay);
                break;
            case GreetingAnimationState.FadeOut:
                Fly();
                PaperRenderer.Color = Color.White.WithAlpha(MathF.Max(0f, 1f - timeInState / FadeSeconds));
                if (timeInState >= FadeSeconds)
                    EndFlight(0f);
                break;
        }
    }

    private void Enter(GreetingAnimationState next)
    {
        (state, timeInState) = (next, 0f);
        if (next is GreetingAnimationState.InitialEffect or GreetingAnimationState.EndEffect)
            Animator.Play(next.ToString());
    }

    /// <returns>The fraction of the way that is complete.</returns>
    private float Fly()
    {
        timeMoving += App.Clock.DeltaTime;
        var share = timeMoving / durationByDistance;
        Transform.Position = Vector3.Lerp(startPosition, targetPosition, MathF.Min(share, 1f)) + Vector3.UnitY * HeightCurve.Evaluate(share) * heightByDistance;
        return share;
    }

    private void EndFlight(float removeAfter)
    {
        Enter(GreetingAnimationState.Over);
        Finished?.Invoke();
        Remove().Detach("A greeting stays in the room");

        async Task Remove()
        {
            await App.Loop.Seconds(removeAfter, Lifetime);
            SceneObject.Destroy();
        }
    }
}
