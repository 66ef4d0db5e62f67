using System.Numerics;

namespace Engine.Tests;

public sealed class LifeCycleTests : IDisposable
{
    private static readonly List<string> Calls = [];
    private readonly Runtime runtime = new();

    public LifeCycleTests() => Calls.Clear();

    public void Dispose() => runtime.Dispose();

    [Fact]
    public void Hooks_and_phases_come_in_their_order()
    {
        var parent = new SceneObject("parent", active: false);
        parent.AddComponent<Witness>();
        new SceneObject("child", parent.Transform).AddComponent<Witness>();
        Assert.Empty(Calls);

        parent.SetActive(true);
        Assert.Equal(["parent created", "parent enabled", "child created", "child enabled"], Take());

        _ = Wait(runtime.Loop.NextFrame(), "next frame");
        _ = Wait(runtime.Loop.EndOfFrame(), "end of frame");
        runtime.Loop.Step(0.02);
        Assert.Equal(
            ["parent started", "child started", "parent frame", "child frame", "next frame", "parent late", "child late", "end of frame"],
            Take());

        parent.Destroy();
        Assert.True(parent.IsAlive());
        runtime.Loop.Step(0.001);
        Assert.Equal(
            ["parent frame", "child frame", "parent late", "child late", "parent disabled", "child disabled", "parent removed", "child removed"],
            Take());
        Assert.False(parent.IsAlive());
        Assert.Throws<ObjectDisposedException>(() => parent.Transform);
    }

    [Fact]
    public void Whoever_hears_that_an_object_goes_may_destroy_it_and_its_parent_once_more()
    {
        var parent = new SceneObject("parent");
        parent.AddComponent<Witness>();
        var child = new SceneObject("child", parent.Transform);
        child.AddComponent<Witness>();
        child.AddComponent<Avenger>();
        child.Lifetime.Register(() => throw new InvalidOperationException("This harms nobody."));
        Take();

        child.Destroy();
        runtime.Loop.Step(0.001);
        Assert.Equal((false, false), (child.IsAlive(), parent.IsAlive()));
        Assert.Equal(["child removed", "parent removed"], Take().Where(call => call.EndsWith("removed")).Order());
    }

    [Fact]
    public void Work_that_outlasts_its_component_learns_that_from_the_component()
    {
        var maker = new SceneObject("maker").AddComponent<Maker>();
        Assert.False(maker.Lifetime.IsCancellationRequested);

        maker.SceneObject.Destroy();
        runtime.Loop.Step(0.001);
        Assert.True(maker.Lifetime.IsCancellationRequested);
    }

    [Fact]
    public void An_object_made_during_the_frame_starts_before_its_late_call_and_waits_a_frame_for_its_first()
    {
        var maker = new SceneObject("maker").AddComponent<Maker>();
        runtime.Loop.Step(0.001);
        Assert.Equal(["made created", "made enabled", "made started", "made late"], Take());

        maker.Enabled = false;
        runtime.Loop.Step(0.001);
        Assert.Equal(["made frame", "made late"], Take());
    }

    [Fact]
    public void Work_of_another_thread_and_cancelled_waits_come_back_on_the_main_thread()
    {
        var thread = Environment.CurrentManagedThreadId;
        var seen = 0;
        using var cancel = new CancellationTokenSource();
        var wait = runtime.Loop.Seconds(10, cancel.Token);
        async Task Work()
        {
            await Task.Run(() => { });
            seen = Environment.CurrentManagedThreadId;
        }

        runtime.Loop.Post(() => _ = Work());
        for (var i = 0; i < 1000 && seen == 0; i++)
        {
            runtime.Loop.Step(0.001);
            runtime.Loop.WaitForWork(TimeSpan.FromMilliseconds(5));
        }

        Assert.Equal(thread, seen);
        cancel.Cancel();
        runtime.Loop.Step(0.001);
        Assert.True(wait.IsCanceled);
    }

    [Fact]
    public void Even_work_that_ends_at_once_lets_the_code_that_asks_for_it_go_on_first()
    {
        runtime.Loop.TakeThread();
        var work = AsideWork.Run(static () => true);
        Thread.Sleep(20);
        Assert.False(work.IsCompleted);

        for (var i = 0; i < 1000 && !work.IsCompleted; i++)
        {
            runtime.Loop.WaitForWork(TimeSpan.FromMilliseconds(5));
            runtime.Loop.Step(0.001);
        }

        Assert.True(work.IsCompletedSuccessfully);
    }

    [Fact]
    public void What_arrives_while_the_program_ends_finds_the_scenes_or_stays_undone()
    {
        var place = new SceneObject("place");
        runtime.Loop.Post(() => Calls.Add($"in time {place.IsAlive()}"));
        place.Lifetime.Register(() => runtime.Loop.Post(() => Calls.Add("too late")));

        runtime.Dispose();
        Assert.Equal(["in time True"], Take());
    }

    [Fact]
    public void What_can_wait_is_spread_over_frames_in_its_order()
    {
        var time = new SlowTime();
        using var loop = new FrameLoop(new Clock(time));
        List<int> done = [];
        async Task Work(int piece)
        {
            await loop.Turn();
            time.Milliseconds += 4;
            done.Add(piece);
        }

        for (var piece = 0; piece < 5; piece++)
            _ = Work(piece);

        loop.Step(0.001);
        Assert.Equal([0, 1], done);
        loop.Step(0.001);
        loop.Step(0.001);
        Assert.Equal([0, 1, 2, 3, 4], done);
    }

    [Fact]
    public void A_crowd_of_answers_is_spread_over_frames_in_its_order()
    {
        var time = new SlowTime();
        using var loop = new FrameLoop(new Clock(time));
        List<int> done = [];
        for (var piece = 0; piece < 5; piece++)
        {
            var answer = piece;
            loop.Post(() =>
            {
                time.Milliseconds += 4;
                done.Add(answer);
            });
        }

        loop.Step(0.001);
        Assert.Equal([0, 1, 2], done);
        Assert.True(loop.WaitForWork(TimeSpan.Zero));
        loop.Step(0.001);
        Assert.Equal([0, 1, 2, 3, 4], done);
    }

    [Fact]
    public void A_place_survives_a_new_parent_and_a_scale_of_zero()
    {
        var parent = new SceneObject("parent").Transform;
        parent.LocalPosition = new Vector3(10f, 0f, 0f);
        parent.LocalScale = new Vector3(2f, 2f, 1f);
        parent.LocalEuler = new Vector3(0f, 0f, 90f);
        var child = new SceneObject("child").Transform;
        child.Position = new Vector3(3f, 4f, 5f);

        child.SetParent(parent);
        Assert.True(Maths.Same(new Vector3(3f, 4f, 5f), child.Position));
        Assert.True(Maths.Same(new Vector3(2f, 3.5f, 5f), child.LocalPosition));
        Assert.True(Maths.Same(child.LocalPosition, parent.WorldToLocalPoint(child.Position)));

        parent.LocalScale = Vector3.Zero;
        Assert.Equal(Vector3.Zero, parent.WorldToLocalPoint(new Vector3(1f, 1f, 1f)));
    }

    private static string[] Take()
    {
        var calls = Calls.ToArray();
        Calls.Clear();
        return calls;
    }

    private static async Task Wait(Task task, string name)
    {
        await task;
        Calls.Add(name);
    }

    private sealed class Witness : Component
    {
        protected override void OnCreated() => Calls.Add($"{Name} created");

        protected override void OnEnabled() => Calls.Add($"{Name} enabled");

        protected override void OnStarted() => Calls.Add($"{Name} started");

        protected override void OnFrame() => Calls.Add($"{Name} frame");

        protected override void OnLateFrame() => Calls.Add($"{Name} late");

        protected override void OnDisabled() => Calls.Add($"{Name} disabled");

        protected override void OnRemoved() => Calls.Add($"{Name} removed");
    }

    private sealed class Avenger : Component
    {
        protected override void OnDisabled() => SceneObject.DestroyNow();

        protected override void OnRemoved() => Transform.Parent!.SceneObject.DestroyNow();
    }

    private sealed class Maker : Component
    {
        protected override void OnFrame() => new SceneObject("made").AddComponent<Witness>();
    }

    private sealed class SlowTime : TimeProvider
    {
        public long Milliseconds { get; set; }

        public override long TimestampFrequency => 1000;

        public override long GetTimestamp() => Milliseconds;
    }
}
