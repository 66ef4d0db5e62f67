/*
 * Checks two state machines: one that is a scene component, whose states pass through phases for
 * coming in, running and going out, and a plain one that switches between registered classes.
 * Machine, its states and the plain states write to one shared list, and the tests compare that
 * list to see the order of calls. The component is advanced by hand with DoUpdate, so each test
 * decides how many steps it takes.
 */
using Vyx2.Core;

namespace Vyx2.Tests;

public sealed class StateMachineTests : IDisposable
{
    private readonly Runtime runtime = new();
    private readonly List<string> calls = [];
    private readonly Machine machine;

    public StateMachineTests()
    {
        machine = new SceneObject("machine").AddComponent<Machine>();
        // AddComponent creates the machine, so the list cannot go through a constructor. Until
        // this line the machine writes to a list of its own.
        machine.Calls = calls;
    }

    public void Dispose() => runtime.Dispose();

    [Fact]
    public void The_last_state_that_was_asked_for_follows_the_present_one()
    {
        machine.SetNewState(new Named("a", calls), _ => calls.Add("a is done"));
        machine.DoUpdate();
        machine.SetNewState(new Named("b", calls));
        // Replaces b, which was still waiting and therefore never comes in.
        machine.SetNewState(new Named("c", calls));
        machine.DoUpdate();

        // The callback given with a runs after a has gone out and before c comes in.
        Assert.Equal(["a in", "a runs", "a out", "a is done", "c in"], calls);
    }

    [Fact]
    public void A_state_stays_in_its_phase_until_it_moves_itself_on()
    {
        var slow = new Named("slow", calls) { IsReady = false };
        machine.SetNewState(slow);
        machine.DoUpdate();
        slow.IsReady = true;
        machine.DoUpdate();
        machine.DoUpdate();

        // The first entry comes from SetNewState, the next two from updates. The second of these
        // moves the state on, and it runs one update later.
        Assert.Equal(["slow in", "slow in", "slow in", "slow runs"], calls);
    }

    [Fact]
    public void An_empty_machine_asks_for_its_default_state()
    {
        machine.EndCurrentState();
        machine.SetNewState(new Named("a", calls));
        machine.EndCurrentState();
        machine.DoUpdate();

        // Ending nothing asks for the default at once, while ending a asks for it after a has gone
        // out.
        Assert.Equal(["default", "a in", "a out", "default"], calls);
    }

    [Fact]
    public void A_state_may_follow_itself_once()
    {
        var state = new Named("a", calls);
        machine.SetNewState(state);
        machine.SetNewState(state, _ => calls.Add("done"));
        machine.DoUpdate();
        // The repeated request is a full change: the state goes out, reports and comes in again.
        Assert.Equal(["a in", "a out", "done", "a in"], calls);

        machine.EndCurrentState();
        machine.DoUpdate();
        // The request was used up, so the state does not follow itself again, and the default sets
        // no state here.
        Assert.Null(machine.GetCurrentState());
    }

    [Fact]
    public void A_plain_machine_leaves_a_state_before_it_enters_the_next()
    {
        using (var plain = new StateMachine())
        {
            plain.Initialize([new Day(plain, calls), new Night(plain, calls)]);
            plain.EnterState<Day>();
            plain.Update();
            // States are found by their exact class. IState is implemented by both but registered
            // by neither, so the lookup fails.
            Assert.Throws<KeyNotFoundException>(plain.EnterState<IState>);
        }

        // Compared after the using block, so what Dispose does to the last state is included.
        Assert.Equal(["Day begins", "Day ends", "Night begins", "Night ends"], calls);
    }

    private class Day(StateMachine machine, List<string> calls) : State(machine)
    {
        public override void Enter() => calls.Add(GetType().Name + " begins");

        /// <summary>
        /// Switches state from within Update, so the machine must bear a change while it is
        /// updating. Night inherits this and would enter itself on a second update.
        /// </summary>
        public override void Update() => StateMachine.EnterState<Night>();

        public override void Exit() => calls.Add(GetType().Name + " ends");
    }

    private sealed class Night(StateMachine machine, List<string> calls) : Day(machine, calls);

    private sealed class Machine : StateMachineControllerBase
    {
        public List<string> Calls = [];

        /// <summary>
        /// Records the request and sets no state, which leaves the machine empty.
        /// </summary>
        protected override void ApplyDefaultState() => Calls.Add("default");
    }

    private sealed class Named(string name, List<string> calls) : StateBase
    {
        public bool IsReady = true;

        public override void OnTransitionIn()
        {
            calls.Add(name + " in");
            // The base call is what ends the phase. Without it the machine calls this method again
            // on the next update.
            if (IsReady)
                base.OnTransitionIn();
        }

        public override void OnUpdate() => calls.Add(name + " runs");

        public override void OnTransitionOut()
        {
            calls.Add(name + " out");
            base.OnTransitionOut();
        }
    }
}
