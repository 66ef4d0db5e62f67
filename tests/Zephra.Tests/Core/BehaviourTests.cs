/*
 * Checks when BehaviourManager calls the hooks of a behaviour. The hooks of the nested Behaviour
 * write to the list Calls, and the tests step the loop one frame at a time and compare. Calls is
 * static and outlives a test, so the constructor empties it before it adds the manager to the
 * scene.
 */
namespace Zephra.Tests;

public sealed class BehaviourTests : IDisposable
{
    private static readonly List<string> Calls = [];
    private readonly Runtime runtime = new();

    public BehaviourTests()
    {
        Calls.Clear();
        new SceneObject("manager").AddComponent<BehaviourManager>();
    }

    public void Dispose() => runtime.Dispose();

    [Fact]
    public void A_behaviour_is_called_each_frame_while_it_is_enabled()
    {
        var behaviour = Add("a");
        NextFrame();
        behaviour.Enabled = false;
        NextFrame();
        behaviour.Enabled = true;
        NextFrame();
        behaviour.SceneObject.DestroyNow();
        NextFrame();

        // The first frame gives start, update and late, and the disabled one nothing. Enabling
        // again brings no second start, and nothing is called after the destruction.
        Assert.Equal(["awake a", "start a", "update a", "late a", "update a", "late a", "destroyed a"], Calls);
    }

    [Fact]
    public void One_that_is_made_or_destroyed_or_fails_during_the_frame_disturbs_no_other()
    {
        // Declared before the callback that captures it, and assigned before the first frame runs.
        var doomed = default(Behaviour);
        Add("first").Updating = () =>
        {
            // The callback runs in each frame but may do its damage only once, so the second frame
            // passes without an exception.
            if (doomed!.IsDestroyed)
                return;

            doomed.SceneObject.DestroyNow();
            Add("new");
            throw new InvalidOperationException();
        };
        doomed = Add("doomed");
        Add("last");
        ConsoleInMemory.Install();
        NextFrame();
        Calls.RemoveAll(call => !call.StartsWith("update", StringComparison.Ordinal));
        // The destroyed behaviour is skipped, the exception does not stop "last", and "new" has to
        // wait for the next frame.
        Assert.Equal(["update first", "update last"], Calls);

        NextFrame();
        Assert.Contains("update new", Calls);
    }

    private static Behaviour Add(string name) => new SceneObject(name).AddComponent<Behaviour>();

    private void NextFrame() => runtime.Loop.Step(0.01);

    private sealed class Behaviour : ZephraBehaviour
    {
        [NotAuthored]
        public Action? Updating { get; set; }

        protected override void OnAwake() => Calls.Add("awake " + Name);

        protected override void OnStart() => Calls.Add("start " + Name);

        protected override void OnUpdate()
        {
            Calls.Add("update " + Name);
            Updating?.Invoke();
        }

        protected override void OnLateUpdate() => Calls.Add("late " + Name);

        protected override void OnDestroyed() => Calls.Add("destroyed " + Name);
    }
}
