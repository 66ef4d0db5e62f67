/*
 * Drives the action runner of a room with scripted actions and compares the order in which their
 * handlers are prepared, run and stopped. Use puts one option on the prop and requests it for an
 * avatar; the runner then creates a StepHandler for each Step, and both write to the shared list
 * of heard lines. Tests end a waiting action through its handler, or cancel, and step the loop
 * with Frames before they look at the prop's users and the viewer's input. The backlog and walking
 * pace tests use neither the runner nor the prop.
 */
using System.Numerics;
using Engine;
using Vyx2;
using Vyx2.Rooms;
using Zephra.Core;
using Zephra.Tests;

namespace EndToEnd.Rooms;

public sealed class ActionRunnerTests : IDisposable
{
    private const int Me = 1;
    private const int Other = 2;
    private const int Prop = 10;

    /// <summary>
    /// Field initialisers run from top to bottom, so the runtime exists before the log is installed
    /// and before the constructor makes scene objects.
    /// </summary>
    private readonly Runtime runtime = new(new RuntimeOptions().WithGameNames());
    private readonly RecordingLog log = RecordingLog.Install();
    private readonly List<string> heard = [];
    private readonly RoomViewer viewer;
    private readonly ActionRunner runner;
    private readonly RoomProp prop;

    public ActionRunnerTests()
    {
        _ = new EventBus();
        new SceneObject("behaviours").AddComponent<BehaviourManager>();
        viewer = new SceneObject("room").AddComponent<RoomViewer>();
        runner = viewer.SceneObject.AddComponent<ActionRunner>();
        runner.SetControlledAvatarId(Me);
        runner.InteractionFinished += (avatar, _) => heard.Add($"finished {avatar}");
        prop = new SceneObject("prop").AddComponent<RoomProp>();
        prop.Id = Prop;
        viewer.AddProp(prop);
        // Ties the test action to its handler. A plain RoomAction gets no such entry, which one of
        // the tests below relies on.
        ActionHandler.Map<Step, StepHandler>();
    }

    public void Dispose() => runtime.Dispose();

    [Fact]
    public void All_handlers_are_ready_first_and_only_those_that_wait_hold_the_list()
    {
        var slow = Do("slow", waits: true);
        Use(Me, new InteractionOption { Actions = [Do("quick"), slow, Do("last")], FreePropWhenDone = true });

        // Preparation runs through the whole list before the first act. The quick action does not
        // hold the list, so slow acts in the same request, while last has to wait for slow to end.
        Assert.Equal(["init quick", "init slow", "init last", "act quick", "act slow"], heard);
        Assert.Equal(1, prop.CurrentUsers);

        slow.Handler!.End();
        Frames();
        // The first five entries were checked above, so the slice shows just what ending the slow
        // action set off.
        Assert.Equal(["act last", "finished 1"], heard[5..]);
        Assert.Equal(0, prop.CurrentUsers);
    }

    [Fact]
    public void What_is_local_is_not_done_for_others_and_they_never_block_the_input()
    {
        Use(Other, new InteractionOption { Actions = [Do("shop", local: true), Do("sit", waits: true)], BlockInteraction = true });

        // The local action is not even prepared for another avatar, and BlockInteraction leaves
        // the input on.
        Assert.Equal(["init sit", "act sit"], heard);
        Assert.True(viewer.InteractionEnabled);
    }

    [Fact]
    public void A_cancellation_stops_the_running_action_and_all_after_it_and_gives_prop_and_input_back()
    {
        Use(Me, new InteractionOption { Actions = [Do("music"), Do("sit", waits: true), Do("bow")], BlockInteraction = true });
        Assert.False(viewer.InteractionEnabled);
        heard.Clear();

        runner.CancelActions(Me);
        Frames();

        // Music has already run and is not stopped again. Bow never acted but was prepared, so it
        // is stopped too. No finished line appears, so a cancellation does not raise
        // InteractionFinished.
        Assert.Equal(["stop sit", "stop bow"], heard);
        Assert.Equal((0, true), (prop.CurrentUsers, viewer.InteractionEnabled));
    }

    [Fact]
    public void A_prop_that_is_freed_early_loses_its_user_only_once()
    {
        // The other avatar keeps the prop occupied throughout. If finishing and cancelling both
        // released it for Me, the count would go from 2 to 0 instead of 1.
        Use(Other, new InteractionOption { Actions = [Do("sit", waits: true)] });
        Use(Me, new InteractionOption { Actions = [Do("jump")] });

        runner.FinishInteraction(Me, Prop);
        runner.CancelActions(Me);
        Frames();

        Assert.Equal(1, prop.CurrentUsers);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void An_action_that_fails_or_has_no_handler_ends_the_list_and_keeps_nothing(bool hasHandler)
    {
        // One case throws inside Act, the other has an action type without a handler. Either way
        // the exception must end up in the log and not escape from the request.
        Use(Me, new InteractionOption { Actions = [hasHandler ? Do("fail", waits: true) : new RoomAction(), Do("never")], BlockInteraction = true });
        Frames();

        Assert.DoesNotContain("act never", heard);
        Assert.Equal((0, true), (prop.CurrentUsers, viewer.InteractionEnabled));
        Assert.Single(log.Exceptions);
    }

    [Fact]
    public void A_door_opens_without_its_walk_for_who_is_not_there_and_keeps_the_walk_for_others()
    {
        var door = Do("door");
        door.Type = ActionType.GoToRoom;
        var option = new InteractionOption { Actions = [Do("walk", waits: true), door] };

        Use(Me, option);

        // No avatar was added to the viewer for Me, so the walk is left out without being
        // prepared, and the door need not wait for it.
        Assert.Equal(["init door", "act door"], heard);
        // The option belongs to the prop and serves later users too, so the walk must be skipped
        // without being removed from its array.
        Assert.Equal(2, option.Actions.Length);
    }

    [Fact]
    public void An_avatar_that_is_not_ready_catches_up_with_its_last_mood_all_areas_and_its_last_deed()
    {
        var backlog = new AvatarBacklog();
        backlog.Open(Other);
        // Of the moods and deeds the last one counts, glad and sit, while both triggers are kept
        // in order. Catching up plays mood, triggers, then deed, whatever order they came in.
        foreach (var (kind, what) in new[] { ("Deed", "walk"), ("Mood", "sad"), ("Deed", "sit"), ("Trigger", "water"), ("Mood", "glad"), ("Trigger", "ice") })
            backlog.Play(Other, Enum.Parse<AvatarBacklog.Cue>(kind), () => heard.Add(what));
        Assert.Empty(heard);

        backlog.CatchUp(Other);
        // After catching up, a cue plays at once instead of being stored.
        backlog.Play(Other, AvatarBacklog.Cue.Deed, () => heard.Add("wave"));

        Assert.Equal(["glad", "water", "ice", "sit", "wave"], heard);
    }

    [Theory]
    [InlineData(-1f, 1f, 1f)]
    [InlineData(1f, -1f, 1f)]
    [InlineData(1f, 1f, 0.28f)]
    [InlineData(1f, 0f, 0.64f)]
    public void Walking_across_the_screen_is_slower(float x, float z, float share) =>
        Assert.Equal(share, AvatarMover.PaceFactor(new Vector3(x, 0f, z), new Vector3(-0.61f, -0.5f, 0.61f)), 2);

    private static void Frames()
    {
        App.Loop.Step(0.02);
        App.Loop.Step(0.02);
    }

    private Step Do(string name, bool waits = false, bool local = false) => new(name, heard) { WaitToFinish = waits, Local = local };

    private void Use(int avatarId, InteractionOption option)
    {
        prop.InteractionOptions = [option];
        runner.InteractionRequested(avatarId, Prop, 0);
    }

    /// <summary>
    /// An action that writes its own name to the test's list, so order can be compared as plain
    /// text.
    /// </summary>
    private sealed class Step(string name, List<string> heard) : RoomAction
    {
        /// <summary>
        /// Set by the handler during Init and null before that, so a test can end the action only
        /// after requesting it.
        /// </summary>
        public StepHandler? Handler { get; set; }

        public void Say(string what)
        {
            heard.Add($"{what} {name}");
            // Throws after the line is recorded, so the failed act still appears in the list.
            if ((what, name) is ("act", "fail"))
                throw new InvalidOperationException("It broke.");
        }
    }

    private sealed class StepHandler : ActionHandler<Step>
    {
        public void End() => Finish();

        public override void Init(RoomAction? action, int propId, int avatarId, IsometricViewer roomViewer)
        {
            // Goes first because the lines below use this.action, the typed Step, which is not
            // assigned here. The parameter of the same name is a plain RoomAction that may be
            // null.
            base.Init(action, propId, avatarId, roomViewer);
            this.action.Handler = this;
            this.action.Say("init");
        }

        public override void Stop()
        {
            base.Stop();
            action.Say("stop");
        }

        protected override void Act() => action.Say("act");
    }
}
