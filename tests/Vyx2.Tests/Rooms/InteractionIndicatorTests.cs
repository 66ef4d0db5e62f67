using Vyx2.Rooms;

namespace Vyx2.Tests.Rooms;

public sealed class InteractionIndicatorTests : IDisposable
{
    private readonly Runtime runtime = new();

    public InteractionIndicatorTests() => new SceneObject("behaviours").AddComponent<BehaviourManager>();

    public void Dispose() => runtime.Dispose();

    [Fact]
    public void A_marker_grows_shrinks_and_goes()
    {
        var marker = new SceneObject("marker");
        var tweener = InteractionIndicatorTweener.CreateTween(
            marker.Transform, null, new InteractionIndicatorsConfig { Scale = 2f, ScaleOutOverTimeDuration = 10f, UseSpecialScaleOutWhenReachingTarget = true });
        Script.RunSeconds(1);
        Assert.InRange(marker.Transform.LocalScale.X, 1.7f, 1.9f);

        tweener.Disappear();
        Script.RunSeconds(0.2);
        Assert.InRange(marker.Transform.LocalScale.X, 0.3f, 1f);
        Script.RunSeconds(0.2);
        Assert.False(marker.IsAlive());
    }
}
