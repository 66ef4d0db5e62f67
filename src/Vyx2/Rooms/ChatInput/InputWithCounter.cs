using Engine.Text;
using Engine.UI;
using Vyx2.Account;
using Zephra.UI;

namespace Vyx2.Rooms;

/// <summary>A chat field with a character counter. Only players who are allowed to chat can type into it.</summary>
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

        // Only guests are blocked at once. Others can type while their permission is still being checked, so that no text is lost. It is checked
        // again before sending.
        InputField.IsReadOnly = Current.Profile?.IsGuest() != false;
        InputField.Selected.Add(InputFieldClicked);
        EnableInput();
    }

    public void HideChatFeedCounter() => Counter?.SetActive(false);

    protected virtual void EnableInput() => InputField!.Changed.Add(OnValueChanged);

    protected async Task<bool> IsAllowedToChatCheck(CancellationToken token) =>
        Current.Profile?.IsGuest() == false &&
        await DataModels.Get<UserStateModel>().UserIsAllowedToOpenChatting(token);

    protected override void OnRemoved()
    {
        InputField.OrNull()?.Selected.Remove(InputFieldClicked);
        InputField.OrNull()?.Changed.Remove(OnValueChanged);
    }

    private void InputFieldClicked(string text) => CheckPermission().Detach("It is not known whether the player may chat");

    private async Task CheckPermission()
    {
        var mayWrite = await IsAllowedToChatCheck(Lifetime);
        InputField!.IsReadOnly = !mayWrite;
        if (!mayWrite)
            InputField.Text = "";
    }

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
