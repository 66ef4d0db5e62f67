/*
 * Checks that closing the chat input hides a half-written line without losing it. The test wires
 * an InputField and its graphics into an InputWithCounter, feeds text through the runtime, and
 * compares what Shown reads before, during and after the closing.
 */
using Engine.Text;
using Engine.UI;
using Vyx2.Rooms;
using Zephra.Core;

namespace Vyx2.Tests.Rooms;

public sealed class ChatInputTests : IDisposable
{
    /// <summary>
    /// Initialisers run in the order of the fields, so the runtime exists before the first scene
    /// object is made.
    /// </summary>
    private readonly Runtime runtime = new();
    private readonly TextGraphic counter = new SceneObject("counter", rect: true, active: false).AddComponent<TextGraphic>();
    private readonly TextGraphic hint = new SceneObject("hint", rect: true).AddComponent<TextGraphic>();
    private readonly TextGraphic words = new SceneObject("words", rect: true).AddComponent<TextGraphic>();

    public void Dispose() => runtime.Dispose();

    [Fact]
    public void A_begun_line_is_hidden_and_kept_while_nobody_may_write()
    {
        var field = new SceneObject("field", rect: true).AddComponent<InputField>();
        (field.Display, field.Placeholder) = (words, hint);
        var input = new SceneObject("input").AddComponent<InputWithCounter>();
        (input.InputField, input.ChatFeedCounter, input.InputTextLimit) = (field, counter, 100);
        input.Setup();

        field.Activate();
        Type("hello");
        Assert.Equal(("hello", false, "5/100"), Shown());

        input.SetClosed(true);
        field.Activate();
        // Typed while closed, so it must be lost: after reopening the count is 5, not 9.
        Type(" you");
        Assert.Equal(("", true, ""), Shown());

        input.SetClosed(false);
        Assert.Equal(("hello", false, "5/100"), Shown());
    }

    private void Type(string text)
    {
        runtime.Loop.Step(0.02);
        runtime.Input.FeedText(text);
        runtime.Loop.Step(0.02);
    }

    /// <summary>
    /// An inactive counter reads as empty, whatever text it still holds.
    /// </summary>
    private (string Words, bool HasHint, string Count) Shown() => (words.Text, hint.Enabled, counter.SceneObject.ActiveSelf ? counter.Text : "");
}
