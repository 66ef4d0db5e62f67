/*
 * Checks the markers of the room's interaction indicators. One test moves a tween through time and
 * reads the marker's scale; the other clicks on the ground while the assets are held back.
 */
using System.Numerics;
using Engine.Physics;
using Vyx2.Rooms;
using Zephra.Tests.UI;

namespace Vyx2.Tests.Rooms;

public sealed class InteractionIndicatorTests : ScreenFixture
{
    public InteractionIndicatorTests() => new SceneObject("behaviours").AddComponent<BehaviourManager>();

    [Fact]
    public void A_marker_grows_shrinks_and_goes()
    {
        var marker = new SceneObject("marker");
        var tweener = InteractionIndicatorTweener.CreateTween(
            marker.Transform, null, new InteractionIndicatorsConfig { Scale = 2f, ScaleOutOverTimeDuration = 10f, UseSpecialScaleOutWhenReachingTarget = true });
        // A steady fall from 2 to 0 over ten seconds would stand at 1.8 after one.
        Script.RunSeconds(1);
        Assert.InRange(marker.Transform.LocalScale.X, 1.7f, 1.9f);

        // From here the marker must be gone within 0.4 seconds, long before the ten are over.
        tweener.Disappear();
        Script.RunSeconds(0.2);
        Assert.InRange(marker.Transform.LocalScale.X, 0.3f, 1f);
        Script.RunSeconds(0.2);
        Assert.False(marker.IsAlive());
    }

    [Fact]
    public void A_click_before_the_pictures_of_the_markers_have_come_is_no_error()
    {
        WriteContent("config/ConfigProvider.json", """{ "type": "ConfigProvider" }""");
        WriteContent("config/IsometricRoomConfig.json", """{ "type": "RoomConfig" }""");
        Write("chatroom_interaction_indicator_walk_to_coordinate", """{ "id": "markers" }""");
        // Holds the assets back until Deliver, so the click falls between the opening and the
        // arrival of the pictures.
        Assets.IsSlow = true;

        var markers = Managers.UIManager.Open<InteractionIndicatorFactory>("Main UI");
        markers.ClickedOnGround(new RayHit(null!, Vector3.Zero, Vector3.UnitY, 0f));
        Assets.Deliver();
        Script.RunFrames(3);

        Assert.DoesNotContain(Reported.Errors, error => error.StartsWith("Loadable Error", StringComparison.Ordinal));
    }
}
