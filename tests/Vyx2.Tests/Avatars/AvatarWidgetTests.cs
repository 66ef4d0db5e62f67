/*
 * Checks the widgets that tie avatars and world objects to the screen: the rendered avatar
 * picture, the off-screen marker, the following label and the figure loaded into the UI. They
 * share a square screen and an orthographic camera set up in the constructor, from which the
 * expected pixel positions follow. Several tests hold assets back and deliver them later, and
 * scripts advance only when RunFrames is called, so the order of those calls matters.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.UI;
using Vyx2.Avatars;
using Vyx2.Hud;
using Zephra.Social;
using Zephra.Tests.UI;

namespace Vyx2.Tests;

public sealed class AvatarWidgetTests : ScreenFixture
{
    private readonly Camera camera;

    public AvatarWidgetTests()
    {
        App.Screen.Resize(1000, 1000);
        new SceneObject("behaviours").AddComponent<BehaviourManager>();
        // A half height of 5 shows 10 world units on 1000 pixels, so one unit is 100 pixels and
        // the world origin lies at pixel (500, 500).
        camera = new SceneObject("camera").AddComponent<Camera>();
        camera.Transform.Position = new Vector3(0f, 0f, -10f);
        (camera.IsOrthographic, camera.OrthographicSize) = (true, 5f);
    }

    [Fact]
    public void Every_avatar_on_a_screen_has_a_stage_of_its_own()
    {
        WriteContent("templates/RenderTextureVisualizerAvatar.json", """
            { "name": "Stage", "components": [{ "type": "Camera", "id": "camera" }, { "type": "RenderTextureVisualizerAvatar", "fields": { "renderCamera": "#camera" } }] }
            """);
        var shown = Enumerable.Range(0, 3).Select(_ => Show()).ToList();

        // Stages stand 10 units apart, starting at 1000, so that no two avatars share a place in
        // the world.
        Assert.Equal([1000f, 1010f, 1020f], shown.Select(avatar => avatar.Visualizer.Transform.Position.X));
        Assert.Same(shown[2].Visualizer.GetRenderTexture(), shown[2].GetInChildren<RawImage>()!.Texture);
        // The texture takes its width from the 80 of the avatar's own rectangle.
        Assert.Equal(80, shown[2].GetInChildren<RawImage>()!.Texture!.Width);

        var stage = shown[0].Visualizer;
        shown[0].SceneObject.Destroy();
        // The stage is a separate object and goes a little after its avatar, hence the frames
        // before the check.
        Script.RunFrames(2);
        Assert.False(stage.IsAlive());

        AvatarUI Show()
        {
            // Created inactive so that the picture below it exists before AvatarUI starts, which
            // happens when the object is switched on.
            var place = new SceneObject("avatar", Managers.UIManager.GetLayer("Front"), rect: true, active: false);
            ((RectTransform)place.Transform).SizeDelta = new Vector2(80f, 120f);
            new SceneObject("picture", place.Transform, rect: true).AddComponent<RawImage>();
            var avatar = place.AddComponent<AvatarUI>();
            place.SetActive(true);
            return avatar;
        }
    }

    [Fact]
    public void A_player_out_of_view_is_marked_at_the_edge_that_he_is_behind()
    {
        Write("avatar_offscreen_indicator", """
            { "id": "avatar_offscreen_indicator", "width": 100, "height": 100, "children": [
              { "type": "container", "instance-id": "2c630055-83e8-4026-b3fd-9e2f3cbba409", "name": "direction" },
              { "type": "image", "instance-id": "a05e65eb-2fbc-4124-a9b0-b8981e53cc5d", "name": "arrow" }] }
            """);
        // Holds assets back until Deliver, so Setup and two frames run while the marker still has
        // no layout.
        Assets.IsSlow = true;
        var target = new SceneObject("player").Transform;
        target.Position = new Vector3(50f, 0f, 0f);
        var mark = Managers.UIManager.Open<AvatarOffscreenIndicator>("Back");
        mark.Setup(target, new OffScreenUIConfig { TargetOffset = Vector3.Zero, PaddingRight = 30 }, new Profile(null), camera);
        Script.RunFrames(2);
        Assets.Deliver();
        Script.RunFrames(5);

        // Half the screen is 500. Less half the marker's width, 50, and the right padding, 30,
        // that leaves 420 from the centre.
        Assert.Equal(420f, mark.RectTransform.AnchoredPosition.X, 0.5f);
        Assert.Equal(0f, mark.RectTransform.AnchoredPosition.Y, 0.5f);
        // 270 degrees is a quarter turn clockwise, towards the player on the right.
        Assert.Equal(270f, mark.RotatingTransform!.LocalEuler.Z, 0.5f);

        target.Position = Vector3.Zero;
        Script.RunFrames(2);
        // With the player in view the marker is moved far off the screen, so its position is what
        // tells that it is hidden.
        Assert.True(mark.RectTransform.AnchoredPosition.X > 10_000f);
    }

    [Fact]
    public void A_label_stays_over_its_thing()
    {
        var label = new SceneObject("label", Managers.UIManager.GetLayer("Back"), rect: true).AddComponent<UIFollowWorldObject>();
        var thing = new SceneObject("thing").Transform;
        thing.Position = new Vector3(2.5f, -2.5f, 0f);
        label.Initialize(thing, camera);
        Script.RunFrames(2);

        // From the centre, 2.5 units right is 500 + 250 and 2.5 units down is 500 - 250.
        Assert.Equal(new Vector2(750f, 250f), label.RectTransform.AnchoredPosition);
        thing.SceneObject.Destroy();
        Script.RunFrames(2);
        // A label whose target is gone keeps its last position and must not fail in the frames
        // after.
        Assert.Equal(new Vector2(750f, 250f), label.RectTransform.AnchoredPosition);
    }

    [Fact]
    public void A_figure_that_comes_too_late_is_not_shown()
    {
        AddTemplate("stand", """{ "name": "Stand", "children": [{ "name": "Body", "components": ["SpriteRenderer"] }] }""");
        Assets.IsSlow = true;
        var place = Managers.UIManager.GetLayer("Front")!;
        var (shown, late) = (new LoadSkeletalToUI("stand", place), new LoadSkeletalToUI("stand", place));
        var done = 0;
        shown.Done += () => done++;
        late.Done += () => done++;
        // Disposed while its asset is still on the way, so the delivery reaches a loader that
        // nobody wants any more.
        late.Dispose();
        Assets.Deliver();

        // One signal and one child: the disposed loader neither reports nor leaves a figure
        // behind.
        Assert.Equal((1, 1), (done, place.ChildCount));
        // Sprites sort apart from the canvas, so the figure needs an order one higher to appear in
        // front of it.
        Assert.Equal(place.Get<Canvas>()!.SortingOrder + 1, shown.SkeletalObject!.GetInChildren<SpriteRenderer>()!.SortingOrder);
        shown.Dispose();
        Script.RunFrames();
        Assert.Equal(0, place.ChildCount);
        // Covers both loaders, so the one disposed early must have given its asset back as well.
        Assert.Empty(Assets.InUse);
    }
}
