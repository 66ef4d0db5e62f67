/*
 * Checks how a graph of named start steps is built and run: order, failure, giving up, retrying,
 * replacing a step, and wrong names. A test describes steps through Add, which notes a step's name
 * in the shared calls list when the step starts; Run then builds the graph, hands it to the
 * bootstrapper and starts it. Steps held open by a TaskCompletionSource let a test look at the
 * state in the middle of a run. The describing must come before Run, because the graph is built
 * there.
 */
using Zephra.Startup;

namespace Zephra.Tests.Startup;

public sealed class BootGraphTests : IDisposable
{
    private readonly Runtime runtime = new();
    private readonly ConsoleInMemory console = ConsoleInMemory.Install();
    private readonly BootstrapBuilder builder = new();
    private readonly Bootstrapper bootstrapper = new SceneObject("start").AddComponent<Bootstrapper>();
    private readonly List<string> calls = [];

    public void Dispose() => runtime.Dispose();

    [Fact]
    public void Steps_run_as_soon_as_those_that_they_need_are_done()
    {
        var gate = new TaskCompletionSource();
        // Added before the steps it names: names are looked up in BuildSteps and not in AddStep,
        // so the order of adding is free.
        Add("last", ["slow", "quick"]);
        Add("slow", [], () => gate.Task);
        Add("quick", []);

        var run = Run();
        // "quick" has started although "slow" is still open, so steps without dependencies don't
        // wait for one another.
        Assert.Equal(["slow", "quick"], calls);
        Assert.Equal(BootstrapState.Running, bootstrapper.Status.CurrentState);

        gate.SetResult();
        Finish(run);
        Assert.Equal(["slow", "quick", "last"], calls);
        Assert.Equal(BootstrapState.Success, bootstrapper.Status.CurrentState);
    }

    [Fact]
    public void A_failure_spreads_to_those_who_depend_on_it_stops_the_others_and_is_reported_once()
    {
        var (failure, gate) = (new TaskCompletionSource(), new TaskCompletionSource());
        Add("a", [], () => failure.Task);
        Add("b", ["a"]);
        Add("c", ["b"]);
        Add("slow", [], () => gate.Task);
        Add("never", ["slow"]);

        var run = Run();
        failure.SetException(new InvalidOperationException("a is broken"));
        // Opened after the failure, so that "never" has what it needs and is held back by the
        // failure of "a" alone.
        gate.SetResult();

        Assert.Equal("a is broken", Assert.Throws<InvalidOperationException>(() => Finish(run)).Message);
        Assert.Equal(["a", "slow"], calls);
        Assert.Equal(["a is broken"], console.Messages);
        Assert.Equal(BootstrapState.Fail, bootstrapper.Status.CurrentState);
        // One entry for the step that broke and one for each step downstream of it; "never" adds
        // none, as its own dependency did not fail.
        Assert.Equal(
            ["a is broken", "A dependency (a) failed", "A dependency (b) failed"],
            ((AggregateException)bootstrapper.Status.Exception!).InnerExceptions.Select(failure => failure.Message));
    }

    [Fact]
    public void A_step_that_has_told_the_player_is_not_reported()
    {
        Add("version", [], () => throw new UserPromptException("too old"));

        Assert.Throws<UserPromptException>(() => Finish(Run()));
        Assert.Empty(console.Messages);
    }

    [Fact]
    public void A_start_that_is_given_up_ends_quietly_without_being_a_success()
    {
        // The inner task never completes, so the token is the one way out of this step.
        Add("endless", [], token => new TaskCompletionSource().Task.WaitAsync(token));

        Assert.Equal(BootstrapState.Cancelled, Finish(GiveUp()));
        Assert.Empty(console.Messages);

        // In a frame the steps end at once, before the call that gives them up returns.
        async Task<BootstrapState> GiveUp()
        {
            await App.Loop.NextFrame();
            // Waiting begins before the scene object is destroyed, and the status is read straight
            // after the run ends. The await would rethrow if the run ended in an exception, so
            // getting a status back shows that the end was quiet.
            var end = StatusAtTheEnd(Run());
            bootstrapper.SceneObject.DestroyNow();
            return await end;
        }

        async Task<BootstrapState> StatusAtTheEnd(Task run)
        {
            await run;
            return bootstrapper.Status.CurrentState;
        }
    }

    [Fact]
    public void What_has_failed_can_be_tried_again()
    {
        var isBroken = true;
        Add("good", []);
        Add("bad", [], () => isBroken ? throw new InvalidOperationException() : Task.CompletedTask);
        Assert.Throws<InvalidOperationException>(() => Finish(Run()));

        isBroken = false;
        Finish(bootstrapper.Retry());

        // "good" is there once: a retry keeps what has succeeded and repeats what has not.
        Assert.Equal(["good", "bad", "bad"], calls);
        Assert.Equal(BootstrapState.Success, bootstrapper.Status.CurrentState);
        // Calls the bootstrapper itself and not the helper, so no steps are registered anew;
        // running again after a success is refused.
        Assert.Throws<InvalidOperationException>(() => Finish(bootstrapper.Run()));
    }

    [Fact]
    public void A_replaced_step_leaves_its_place_and_its_dependencies()
    {
        Add("first", []);
        Add("replaced", ["first"]);
        Add("other", []);
        Add("last", ["replaced"]);

        var replacement = new DelegateStepBase("replaced", _ => Task.CompletedTask);
        builder.OverrideStep(replacement, ["other"]);
        var steps = builder.BuildSteps();

        Assert.Same(replacement, steps[1]);
        // The replacement keeps "first" from the old step and gains "other" from the override.
        // "other" stands behind it in the list, so a place in the list says nothing about the
        // order of running.
        Assert.Equal([steps[0], steps[2]], replacement.Dependencies);
        Assert.Equal([replacement], steps[3].Dependencies);
    }

    [Fact]
    public void A_wrong_name_is_found_while_the_graph_is_built()
    {
        Add("one", ["two"]);

        Assert.Equal("Dependency missing for step one dependency two", Assert.Throws<InvalidOperationException>(() => builder.BuildSteps()).Message);
        Assert.Throws<InvalidOperationException>(() => builder.OverrideStep(new DelegateStepBase("two", _ => Task.CompletedTask), []));
        Assert.ThrowsAny<ArgumentException>(() => Add("one", []));
    }

    [Fact]
    public void A_collection_is_done_with_its_last_load_and_fails_with_the_first_failure()
    {
        var (good, bad) = (new Load(), new Load());
        var collection = new LoadableCollectionStep("models");
        collection.Append(good);
        collection.Append(bad);

        var run = collection.RunStep(CancellationToken.None);
        good.Succeed();
        Assert.False(run.IsCompleted);
        // The message is built from the load's ToString, which is why Load overrides it.
        bad.Fail();

        Assert.Equal("Entry failed to load the model", Assert.Throws<InvalidOperationException>(() => Finish(run)).Message);
    }

    /// <summary>
    /// Lambdas without a parameter land here and those with a token in the other overload. Without
    /// work the step is complete at once.
    /// </summary>
    private void Add(string name, string[] dependencies, Func<Task>? work = null) => Add(name, dependencies, _ => work?.Invoke() ?? Task.CompletedTask);

    /// <summary>
    /// The name is noted before the work runs, so calls also holds steps that fail or never end.
    /// </summary>
    private void Add(string name, string[] dependencies, Func<CancellationToken, Task> work) => builder.AddStep(
        new DelegateStepBase(name, token =>
        {
            calls.Add(name);
            return work(token);
        }),
        dependencies);

    private Task Run()
    {
        bootstrapper.RegisterSteps(builder.BuildSteps());
        return bootstrapper.Run();
    }

    private sealed class Load : LoadableBase
    {
        public void Succeed() => Done();

        public void Fail() => Failed();

        public override string ToString() => "the model";

        protected override void OnLoad()
        {
        }
    }
}
