using System.Numerics;
using Engine.Drawing;
using Engine.Physics;
using Engine.UI;

namespace Engine.Tests;

public sealed class PhysicsTests : IDisposable
{
    private readonly Runtime runtime = new();

    public void Dispose() => runtime.Dispose();

    [Fact]
    public void A_ray_meets_every_shape_where_it_stands()
    {
        var wall = Add<BoxCollider>("wall", new Vector3(0f, 0f, 10f));
        wall.Transform.LocalScale = new Vector3(-4f, 4f, 2f);
        var post = Add<BoxCollider>("post", new Vector3(0f, 0f, 5f));
        post.Transform.LocalEuler = new Vector3(0f, 45f, 0f);
        var ball = Add<SphereCollider>("ball", new Vector3(1.5f, 0f, 5f));
        ball.Transform.LocalScale = new Vector3(1f, 2f, 1f);
        var person = Add<CapsuleCollider>("person", new Vector3(-1.5f, 0f, 5f));

        Assert.Equal("post 4.29, wall 9.00", Meet(0f, 0f));
        Assert.Equal("ball 4.00, wall 9.00", Meet(1.5f, 0f));
        Assert.Equal("person 4.50, wall 9.00", Meet(-1.5f, 0.4f));
        Assert.Equal("person 4.60, wall 9.00", Meet(-1.5f, 0.8f));
        Assert.Equal("wall 9.00", Meet(-1.1f, 0.9f));

        Assert.True(runtime.Physics.RayCast(new Ray(new Vector3(-1.5f, 5f, 5f), -Vector3.UnitY), out var above));
        Assert.Equal((person, new Vector3(-1.5f, 1f, 5f), Vector3.UnitY), (above.Collider, above.Point, above.Normal));
        Assert.False(runtime.Physics.RayCast(new Ray(person.Transform.Position, Vector3.UnitY), out _));
        Assert.False(runtime.Physics.RayCast(new Ray(Vector3.Zero, Vector3.UnitZ), out _, length: 4f));

        wall.SceneObject.Layer = LayerTable.UI;
        Assert.False(runtime.Physics.RayCast(new Ray(new Vector3(0f, 1.5f, 0f), Vector3.UnitZ), out _, mask: 1));
        Assert.Equal(new Bounds(new Vector3(0f, 0f, 10f), new Vector3(4f, 4f, 2f)), wall.Bounds);
        wall.Enabled = false;
        Assert.Equal(default, wall.Bounds);
        Assert.Empty(Meet(0f, 1.5f));

        string Meet(float x, float y) => string.Join(", ", runtime.Physics.RayCastAll(new Ray(new Vector3(x, y, 0f), Vector3.UnitZ))
            .Select(hit => FormattableString.Invariant($"{hit.Collider.Name} {hit.Distance:0.00}")));
    }

    [Fact]
    public void A_box_on_its_way_down_finds_tables_and_slopes_but_not_its_neighbours()
    {
        Add<BoxCollider>("table", new Vector3(0f, 1f, 0f));
        Add<BoxCollider>("neighbour", new Vector3(-1f, 1f, 0f));
        Add<BoxCollider>("floor", new Vector3(0f, -0.5f, 0f)).Size = new Vector3(10f, 1f, 10f);
        var slope = Add<BoxCollider>("slope", new Vector3(3f, 2f, 0f));
        slope.Transform.LocalEuler = new Vector3(0f, 0f, 45f);

        var down = runtime.Physics.BoxCastAll(new Vector3(-0.25f, 5f, 0f), new Vector3(0.25f), -Vector3.UnitY, 20f);
        Assert.Equal([("table", 1.5f), ("floor", 0f)], down.Select(hit => (hit.Collider.Name, hit.Point.Y)));
        Assert.All(down, hit => Assert.Equal(Vector3.UnitY, hit.Normal));

        var edge = runtime.Physics.BoxCastAll(new Vector3(3f, 5f, 0f), new Vector3(0.25f), -Vector3.UnitY, 20f)[0];
        Assert.Equal(2f + MathF.Sqrt(0.5f), edge.Point.Y, 3);
        var face = runtime.Physics.BoxCastAll(new Vector3(3.6f, 5f, 0f), new Vector3(0.25f), -Vector3.UnitY, 20f)[0];
        Assert.True(Maths.Same(new Vector3(MathF.Sqrt(0.5f), MathF.Sqrt(0.5f), 0f), face.Normal));
        Assert.Equal(3.35f, face.Point.X, 3);
    }

    [Fact]
    public void A_click_reaches_a_thing_of_the_world_unless_a_panel_covers_it()
    {
        runtime.Screen.Resize(1000, 1000);
        var camera = new SceneObject("eye") { Tag = Camera.MainTag }.AddComponent<Camera>();
        var clicks = 0;
        var door = Add<BoxCollider>("door", new Vector3(0f, 0f, 10f));
        door.SceneObject.AddComponent<EventTrigger>().On(PointerEventKind.Click).Add(_ => clicks++);
        Add<BoxCollider>("place", new Vector3(0f, 0f, 5f)).IsTrigger = true;

        Script.Pointer.Click(door);
        Assert.Equal((1, false), (clicks, runtime.Events.IsOverUI()));

        var canvas = new SceneObject("canvas", rect: true).AddComponent<Canvas>();
        canvas.Camera = camera;
        new SceneObject("panel", canvas.Transform, rect: true).AddComponent<Image>().RectTransform.SizeDelta = new Vector2(100f);
        Script.Pointer.Click(door);
        Assert.Equal((1, true), (clicks, runtime.Events.IsOverUI()));
    }

    [Fact]
    public void A_trigger_tells_when_players_come_and_go_as_soon_as_it_has_started()
    {
        var mat = Add<BoxCollider>("mat", Vector3.Zero);
        mat.IsTrigger = true;
        var witness = mat.SceneObject.AddComponent<Witness>();
        var player = Add<CapsuleCollider>("player", new Vector3(5f, 0f, 0f));
        player.SceneObject.Tag = "Player";
        Add<SphereCollider>("ball", Vector3.Zero);

        foreach (var x in (float[])[0f, 5f, 0.5f, 0f, 5f, 0f])
        {
            player.Transform.Position = new Vector3(x, 0f, 0f);
            Script.RunFrames(3);
        }

        var before = GC.GetAllocatedBytesForCurrentThread();
        Script.RunFrames(100);
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());

        player.SceneObject.DestroyNow();
        Script.RunFrames(3);
        Assert.Equal(["started", "player in", "player out", "player in", "player out", "player in"], witness.Seen);
    }

    private static T Add<T>(string name, Vector3 position)
        where T : Component, new()
    {
        var sceneObject = new SceneObject(name);
        sceneObject.Transform.Position = position;
        return sceneObject.AddComponent<T>();
    }

    private sealed class Witness : Component, ITriggerHandler
    {
        public List<string> Seen { get; } = [];

        public void OnTriggerEntered(Collider visitor) => Seen.Add($"{visitor.Name} in");

        public void OnTriggerLeft(Collider visitor) => Seen.Add($"{visitor.Name} out");

        protected override void OnStarted() => Seen.Add("started");
    }
}
