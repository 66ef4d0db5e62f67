using Engine.Text;
using Engine.UI;
using Zephra.UI;

namespace Vyx2.Rooms;

/// <summary>A text field with a character counter.</summary>
public class InputWithCounter : Component
{
    public InputField? InputField { get; set; }

    public TextGraphic? ChatFeedCounter { get; set; }

    /// <summary>The counter of a screen that is built from a layout file. If set, it is used instead of <see cref="ChatFeedCounter"/>.</summary>
    public TextUI? LayoutCounter { get; set; }

    public int InputTextLimit { get; set; }

    private SceneObject? Counter => LayoutCounter.OrNull()?.SceneObject ?? ChatFeedCounter.OrNull()?.SceneObject;

    /// <summary>Must be called once by the screen that contains the field.</summary>
    public void Setup()
    {
        InputField!.Limit = InputTextLimit;
        EnableInput();
    }

    public void HideChatFeedCounter() => Counter?.SetActive(false);

    /// <summary>Closes the field while nobody may write into it. What the player has begun is there again when it opens.</summary>
    public void SetClosed(bool isClosed)
    {
        InputField!.IsClosed = isClosed;
        Counter?.SetActive(!isClosed && InputField.Text.Length > 0);
    }

    protected virtual void EnableInput() => InputField!.Changed.Add(OnValueChanged);

    protected override void OnRemoved() => InputField.OrNull()?.Changed.Remove(OnValueChanged);

    private void OnValueChanged(string text)
    {
        // The parameter may be outdated: an earlier listener may have replaced a smiley by an emoji.
        var length = InputField!.Text.Length;
        if (Counter is not { } counter)
        {
            Report.Error(length > 0
                ? "Could not set chat feed counter value, as neither component is hooked up"
                : "Could not make chat feed counter visible, as neither component is hooked up");
            return;
        }

        counter.SetActive(length > 0);
        if (LayoutCounter.IsAlive())
            LayoutCounter.SetText($"{length}/{InputTextLimit}");
        else
            ChatFeedCounter!.Text = $"{length}/{InputTextLimit}";
    }
}
