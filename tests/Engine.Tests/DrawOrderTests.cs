/*
 * Checks in which order cameras, renderers and canvas graphics are drawn, and that screen and
 * world points convert back and forth. Spot and Label paint nothing; they add their names to the
 * shared list, which thus records the drawing order. A loop step draws to the memory surface set
 * in the constructor, and the tests clear the list between steps to see each frame alone. The
 * cameras look along positive z, so a greater z is further away and drawn earlier.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.UI;

namespace Engine.Tests;

public sealed class DrawOrderTests : IDisposable
{
    private readonly List<string> drawn = [];
    /// <summary>
    /// The order of these names is the drawing order: a shadow comes before everything in Default,
    /// even when it is nearest.
    /// </summary>
    private readonly Runtime runtime = new(new RuntimeOptions { SortingLayers = ["Shadows", "Default", "Most Top"] });
    private readonly MemorySurface surface = new();

    public DrawOrderTests() => runtime.Stage.Surface = surface;

    public void Dispose()
    {
        // The runtime goes first, because its stage still refers to the surface.
        runtime.Dispose();
        surface.Dispose();
    }

    [Fact]
    public void Two_cameras_and_a_canvas_share_one_sorted_list_each()
    {
        // The masks part the layers: one camera sees layer 0, the other the UI layer. The camera
        // with the lower depth draws its whole list first.
        var world = Camera("world", depth: 0f, mask: 1);
        var ui = Camera("ui", depth: 10f, mask: 1 << LayerTable.UI);
        var near = Add("near", z: 5f);
        Add("far", z: 8f);
        // The offset counts for sorting: 2 + 4 gives 6, which puts it between far at 8 and near at
        // 5.
        Add("standing back", z: 2f).SortOffset = new Vector3(0f, 0f, 4f);
        Add("shadow", z: 1f).SortingLayer = "Shadows";
        // The sorting order outweighs distance, so this comes last of the world although it is
        // furthest away.
        Add("in front", z: 20f).SortingOrder = 1;

        var canvas = new SceneObject("canvas") { Layer = LayerTable.UI }.AddComponent<Canvas>();
        canvas.Camera = ui;
        canvas.SortingOrder = 3;
        Graphic("panel", canvas.Transform);
        var effect = Add("effect inside", z: 1f);
        effect.Transform.SetParent(canvas.Transform);
        // Without this layer the effect would be drawn by the world camera, despite its parent.
        // Its order of 4 then puts it after the canvas at 3, even after "text", which was added
        // later.
        effect.SceneObject.Layer = LayerTable.UI;
        effect.SortingOrder = 4;
        Graphic("text", canvas.Transform);

        runtime.Loop.Step(0.01);
        Assert.Equal(["shadow", "far", "standing back", "near", "in front", "panel", "text", "effect inside"], drawn);

        near.SceneObject.SetActive(false);
        // Now deeper than the other camera's 10, the world's list moves as a whole behind the
        // canvas.
        world.Depth = 20f;
        drawn.Clear();
        runtime.Loop.Step(0.01);
        Assert.Equal(["panel", "text", "effect inside", "shadow", "far", "standing back", "in front"], drawn);

        drawn.Clear();
        // Nothing changed since the last frame, so nothing is drawn again.
        runtime.Loop.Step(0.01);
        Assert.Empty(drawn);
    }

    [Fact]
    public void A_thing_that_does_not_know_its_size_keeps_no_other_out_of_sight()
    {
        Camera("world", depth: 0f, mask: 1);
        Add("far", z: 8f);
        // Its Bounds throw. It must drop out alone, without ending the frame or taking its
        // neighbours with it.
        Add("lost", z: 5f).HasBounds = false;
        Add("near", z: 2f);

        runtime.Loop.Step(0.01);

        Assert.Equal(["far", "near"], drawn);
    }

    [Fact]
    public void Screen_and_world_points_lead_back_to_each_other()
    {
        runtime.Screen.Resize(800, 400);
        var camera = Camera("camera", 0f, -1);
        camera.Transform.Position = new Vector3(1f, 2f, -10f);
        camera.Transform.LocalEuler = new Vector3(35f, 20f, 0f);
        foreach (var orthographic in new[] { true, false })
        {
            camera.IsOrthographic = orthographic;
            // The third value, 7, is the depth from the camera; without it a screen point would
            // stand for a whole line in the world. Both projections must return to the start
            // within rounding.
            var world = camera.ScreenToWorld(new Vector3(200f, 300f, 7f));
            var back = camera.WorldToScreen(world);
            Assert.True(Vector3.Distance(new Vector3(200f, 300f, 7f), back) < 0.01f, $"{back}");
        }
    }

    private Camera Camera(string name, float depth, int mask)
    {
        var camera = new SceneObject(name).AddComponent<Camera>();
        camera.IsOrthographic = true;
        camera.Depth = depth;
        camera.Mask = mask;
        return camera;
    }

    private Spot Add(string name, float z)
    {
        var spot = new SceneObject(name).AddComponent<Spot>();
        spot.Drawn = drawn;
        spot.Transform.LocalPosition = new Vector3(0f, 0f, z);
        return spot;
    }

    private void Graphic(string name, Transform parent) =>
        new SceneObject(name, parent).AddComponent<Label>().Drawn = drawn;

    private sealed class Spot : PaintedRenderer
    {
        public List<string> Drawn = [];

        public bool HasBounds { get; set; } = true;

        public override Bounds Bounds => HasBounds ? new(Transform.Position, Vector3.One) : throw new InvalidOperationException("There is no picture.");

        protected internal override void Draw(DrawContext context) => Drawn.Add(Name);
    }

    private sealed class Label : Graphic
    {
        public List<string> Drawn = [];

        protected internal override void Paint(DrawContext context, float alpha) => Drawn.Add(Name);
    }
}
