/*
 * Drives an animator through a controller written as JSON and checks the states it enters, the
 * values its clips set and the calls their events make. The constructor builds a new bubble with
 * an Icon child for each test. Receiver and OpeningWatch write to one list, which Take reads and
 * empties, so each check sees the calls since the last one. Time moves through Step, in frames of
 * 0.05 seconds. The second layer keeps turning whatever the first one does, so its calls turn up
 * among the others.
 */
using Engine.Animation;

namespace Engine.Tests;

public sealed class AnimatorTests : IDisposable
{
    /// <summary>
    /// Static because the controller names OpeningWatch by text and so hands it no reference to the
    /// test. The constructor must clear it, or calls from the test before would be counted.
    /// </summary>
    private static readonly List<string> Calls = [];
    private readonly TemporaryContent content = new();
    private readonly Animator animator;

    public AnimatorTests()
    {
        Calls.Clear();
        // Opening has a transition without conditions, which is taken when its clip is over. Open
        // needs both "close" and a level above 1, and "shake" leads back to Opening from any
        // state. In gets its length of 0.2 seconds from its last key; Out has no tracks and states
        // its length itself.
        content.Write("bubble.json", """
            {
              "type": "AnimatorController",
              "fields": {
                "bools": { "close": false }, "integers": { "level": 1 }, "triggers": ["shake"],
                "clips": [
                  {
                    "name": "In",
                    "tracks": [{ "property": "Scale", "curve": [[0, 0], [0.2, 1]] }, { "path": "Icon", "property": "Active", "curve": [[0, 0, "step"], [0.1, 1, "step"]] }],
                    "events": [{ "time": 0.2, "call": "OnShown", "text": "hello" }]
                  },
                  { "name": "Out", "length": 0.1, "events": [{ "time": 0.1, "call": "OnHidden" }] },
                  { "name": "Turn", "isLooping": true, "tracks": [{ "property": "Rotation", "curve": [[0, 0], [1, 90]] }], "events": [{ "time": 0.5, "call": "OnHalfTurn", "number": 2 }] }
                ],
                "layers": [
                  {
                    "states": [
                      { "name": "Opening", "clip": "In", "behaviours": ["OpeningWatch"], "transitions": [{ "to": "Open" }] },
                      { "name": "Open", "transitions": [{ "to": "Closing", "when": ["close", "level > 1"] }] },
                      { "name": "Closing", "clip": "Out" }
                    ],
                    "fromAnyState": [{ "to": "Opening", "when": ["shake"] }]
                  },
                  { "states": [{ "name": "Turning", "clip": "Turn" }] }
                ]
              }
            }
            """);
        var bubble = new SceneObject("bubble");
        new SceneObject("Icon", bubble.Transform);
        bubble.AddComponent<Receiver>();
        animator = bubble.AddComponent<Animator>();
        animator.Controller = content.Runtime.Resources.Load<AnimatorController>("bubble");
    }

    public void Dispose() => content.Dispose();

    [Fact]
    public void States_follow_their_conditions_and_every_clip_tells_its_end()
    {
        var icon = animator.Transform.Find("Icon")!.SceneObject;
        // The curves' values at time zero are in place before the first frame, so the bubble never
        // shows at full size first.
        Assert.Equal((0f, false), (animator.Transform.LocalScale.X, icon.ActiveSelf));

        Step(0.1f);
        Assert.Equal(0.5f, animator.Transform.LocalScale.X, 3);
        Assert.True(icon.ActiveSelf);
        Assert.True(animator.GetState().IsName("Opening"));
        Assert.Equal(0.5f, animator.GetState().NormalisedTime, 3);
        Assert.Equal(0.2f, animator.GetState().Length, 3);

        // The time reaches 0.25 seconds and passes the clip's end at 0.2. The event on that very
        // end must still be called, and before the state is left.
        Step(0.15f);
        Assert.True(animator.GetState().IsName("Open"));
        Assert.Equal(1f, animator.Transform.LocalScale.X);
        Assert.Equal(["enter Opening", "shown hello", "exit Opening"], Take());

        // With the level still at 1, "close" alone must not move the state.
        animator.SetBool("close", true);
        Step(0.1f);
        Assert.True(animator.GetState().IsName("Open"));
        animator.SetInteger("level", 2);
        // Total time runs from 0.35 to 0.55 seconds, so the turning layer passes its event at 0.5
        // as well.
        Step(0.2f);
        Assert.Equal(["hidden", "half turn 2"], Take());

        animator.SetTrigger("shake");
        Step(0.05f);
        // A trigger is used up by the transition it causes, so it reads false again.
        Assert.Equal((true, false), (animator.GetState().IsName("Opening"), animator.GetBool("shake")));
        // From 0.6 to 2.6 seconds the loop passes its event at 1.5 and 2.5. It stands at 0.6 of a
        // turn by 90 degrees, and a quaternion holds the sine of half the angle: 27 degrees.
        Step(2f);
        Assert.Equal(["half turn 2", "half turn 2"], Take().Where(call => call.StartsWith("half")));
        Assert.Equal(MathF.Sin(0.6f * MathF.PI / 4f), animator.Transform.LocalRotation.Z, 2);
    }

    [Fact]
    public void An_animator_that_was_hidden_begins_anew()
    {
        animator.SetBool("close", true);
        animator.Play("Closing");
        Assert.True(animator.IsInitialised);
        Step(0.05f);

        animator.SceneObject.SetActive(false);
        Assert.False(animator.IsInitialised);
        animator.SceneObject.SetActive(true);
        // Hiding throws away both the state and the parameters: "close" is back at the
        // controller's false.
        Assert.Equal((true, true, false), (animator.IsInitialised, animator.GetState().IsName("Opening"), animator.GetBool("close")));

        var copy = animator.Instantiate();
        Assert.Same(animator.Controller, copy.Controller);
        // Original and copy each play In to its end, which makes two calls.
        Step(0.25f);
        Assert.Equal(2, Take().Count(call => call == "shown hello"));
    }

    private static string[] Take()
    {
        var calls = Calls.ToArray();
        Calls.Clear();
        return calls;
    }

    private void Step(float seconds)
    {
        // Rounded, because the division can come out just below a whole number and the cast would
        // then lose a frame.
        for (var i = 0; i < (int)MathF.Round(seconds / 0.05f); i++)
            content.Runtime.Loop.Step(0.05f);
    }

    /// <summary>
    /// Clip events call these methods by name, with their "text" or "number" as the argument: the 2
    /// in Turn gives "half turn 2".
    /// </summary>
    private sealed class Receiver : Component
    {
        public void OnShown(string text) => Calls.Add("shown " + text);

        public void OnHidden() => Calls.Add("hidden");

        public void OnHalfTurn(int number) => Calls.Add("half turn " + number);
    }

    private sealed class OpeningWatch : StateBehaviour
    {
        protected internal override void OnEnter(Animator animator, AnimatorStateInfo state, int layer) => Calls.Add("enter Opening");

        protected internal override void OnExit(Animator animator, AnimatorStateInfo state, int layer) => Calls.Add("exit Opening");
    }
}
