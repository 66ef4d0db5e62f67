using System.Numerics;
using Engine.Navigation;
using Engine.Physics;

namespace Engine.Tests;

public sealed class NavigationTests : IDisposable
{
    private static readonly Rect Counter = new(-0.5f, -3f, 1f, 6f);

    private readonly Runtime runtime = new();

    public void Dispose() => runtime.Dispose();

    [Fact]
    public void Walks_between_any_two_places_keep_clear_of_obstacles_and_land_exactly()
    {
        var surface = Ground();
        var agent = Agent(new Vector3(-3f, 0f, 0f));
        var random = new Random(7);
        for (var walk = 0; walk < 200; walk++)
        {
            agent.SetDestination(new Vector3(random.NextSingle() * 12f - 6f, 0f, random.NextSingle() * 12f - 6f));
            var destination = agent.Destination;
            for (var frame = 0; frame < 400 && agent.HasPath; frame++)
            {
                agent.Velocity = agent.DesiredVelocity * (0.28f + random.NextSingle());
                runtime.Loop.Step(0.05);
                Assert.True(surface.TrySample(agent.Transform.Position, 0.01f, out _));
                Assert.False(Counter.Contains(new Vector2(agent.Transform.Position.X, agent.Transform.Position.Z)));
            }

            Assert.Equal(destination, agent.Transform.Position);
        }
    }

    [Fact]
    public void A_way_is_straight_where_it_can_be_and_turns_only_at_the_obstacle()
    {
        var surface = Ground();

        Assert.Equal(2, surface.FindPath(new Vector3(-4f, 0f, -4.1f), new Vector3(4f, 0f, -3.9f))!.Corners.Count);

        var agent = Agent(new Vector3(-3f, 0f, 1f));
        agent.SetDestination(new Vector3(3f, 0f, 1f));
        Assert.InRange(agent.RemainingDistance, 7.4f, 8.1f);
    }

    [Fact]
    public void Only_what_is_there_is_in_the_way()
    {
        var surface = Ground();
        var counter = surface.GetInChildren<NavigationObstacle>()!;
        Assert.False(surface.TrySample(Vector3.Zero, 0.1f, out _));

        counter.SceneObject.SetActive(false);
        Assert.True(surface.TrySample(Vector3.Zero, 0.1f, out _));

        counter.SceneObject.SetActive(true);
        Assert.False(surface.TrySample(Vector3.Zero, 0.1f, out _));
    }

    [Theory]
    [InlineData(8f, 0f, 4.75f, 0f)]
    [InlineData(0.3f, 1f, 0.75f, 1f)]
    [InlineData(-1e30f, 0f, -4.75f, 0f)]
    public void A_place_that_cannot_be_reached_gives_way_to_the_nearest_that_can(float x, float z, float endX, float endZ)
    {
        Ground();
        var agent = Agent(new Vector3(-3f, 0f, 0f));

        agent.SetDestination(new Vector3(x, 0f, z));

        Assert.True(Vector3.Distance(new Vector3(endX, 0f, endZ), agent.Destination) < 0.05f, agent.Destination.ToString());
        Assert.Equal(x < 8f, runtime.Navigation.FindPath(agent.Transform.Position, new Vector3(x, 0f, z))!.IsComplete);
    }

    [Fact]
    public void A_point_that_is_no_number_moves_nobody()
    {
        Ground();
        var agent = Agent(new Vector3(-3f, 0f, 0f));

        Assert.False(agent.SetDestination(new Vector3(float.NaN)));
        agent.Warp(new Vector3(float.NaN));

        Assert.Equal(new Vector3(-3f, 0f, 0f), agent.Destination);
    }

    [Fact]
    public void Without_braking_an_agent_stops_short_and_a_stopped_one_waits()
    {
        Ground();
        var agent = Agent(new Vector3(-4f, 0f, 4f));
        agent.AutoBraking = false;
        agent.StoppingDistance = 2f;
        agent.IsStopped = true;
        agent.SetDestination(new Vector3(4f, 0f, 4f));

        runtime.Loop.Step(0.1);
        Assert.Equal(-4f, agent.Transform.Position.X);

        agent.IsStopped = false;
        for (var frame = 0; frame < 50; frame++)
            runtime.Loop.Step(0.1);
        Assert.Equal(2f, agent.Transform.Position.X, 2);
        Assert.Equal(Vector3.Zero, agent.Velocity);
    }

    [Fact]
    public void Colliders_give_floors_steps_and_walls()
    {
        Box(new Vector3(0f, -0.1f, 0f), new Vector3(10f, 0.2f, 10f));
        Box(new Vector3(3f, 0.1f, 0f), new Vector3(2f, 0.2f, 2f));
        Box(new Vector3(0f, 1.5f, 0f), new Vector3(0.2f, 3f, 6f));
        Box(new Vector3(-3f, 1f, 0f), new Vector3(2f)).SceneObject.Layer = LayerTable.UI;
        var surface = new SceneObject().AddComponent<NavigationSurface>();

        surface.BuildFromColliders(mask: 1);

        var path = surface.FindPath(new Vector3(-3f, 0f, 0f), new Vector3(3f, 0f, 0f))!;
        Assert.True(path.IsComplete);
        Assert.Equal((new Vector3(-3f, 0f, 0f), new Vector3(3f, 0.2f, 0f)), (path.Corners[0], path.Corners[^1]));
        Assert.Contains(path.Corners, corner => MathF.Abs(corner.Z) > 3f);
    }

    private static NavigationSurface Ground()
    {
        var surface = new SceneObject().AddComponent<NavigationSurface>();
        surface.Area = new Rect(-5f, -5f, 15f, 10f);
        surface.Open = [new Rect(-5f, -5f, 10f, 4f), new Rect(-5f, -1f, 10f, 6f), new Rect(7f, -1f, 2f, 2f)];
        var counter = new SceneObject("Counter", surface.Transform);
        counter.Transform.LocalEuler = new Vector3(0f, -90f, 0f);
        counter.AddComponent<NavigationObstacle>().Size = new Vector2(Counter.Height, Counter.Width);
        return surface;
    }

    private static NavigationAgent Agent(Vector3 position)
    {
        var agent = new SceneObject().AddComponent<NavigationAgent>();
        agent.Warp(position);
        return agent;
    }

    private static BoxCollider Box(Vector3 center, Vector3 size)
    {
        var box = new SceneObject().AddComponent<BoxCollider>();
        (box.Center, box.Size) = (center, size);
        return box;
    }
}
