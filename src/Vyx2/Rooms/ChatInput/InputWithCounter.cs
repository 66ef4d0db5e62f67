using Engine.Text;
using Engine.UI;
using Vyx2.Account;
using Zephra.Account;
using Zephra.UI;

namespace Vyx2.Rooms;

/// <summary>A field for chat that takes text only from those who may chat, and counts it.</summary>
public class InputWithCounter : Component
{
    public InputField? InputField { get; set; }

    public TextGraphic? ChatFeedCounter { get; set; }

    /// <summary>The counter of a screen that is made of a layout; it comes before the other.</summary>
    public TextUI? LayoutCounter { get; set; }

    public int InputTextLimit { get; set; }

    private SceneObject? Counter => LayoutCounter.OrNull()?.SceneObject ?? ChatFeedCounter.OrNull()?.SceneObject;

    /// <summary>Called once by the screen that holds the field.</summary>
    public void Setup()
    {
        InputField!.Limit = InputTextLimit;

        // The first words of a player who may write must not be lost while the answer is on its way; nothing is sent before it.
        InputField.IsReadOnly = DataModels.Get<UserSession>().Profile?.IsGuest() != false;
        InputField.Selected.Add(InputFieldClicked);
        EnableInput();
    }

    public void HideChatFeedCounter() => Counter?.SetActive(false);

    protected virtual void EnableInput() => InputField!.Changed.Add(OnValueChanged);

    protected async Task<bool> IsAllowedToChatCheck(CancellationToken token) =>
        DataModels.Get<UserSession>().Profile?.IsGuest() == false &&
        await DataModels.Get<UserStateModel>().UserIsAllowedToOpenChatting(token);

    protected override void OnRemoved()
    {
        InputField.OrNull()?.Selected.Remove(InputFieldClicked);
        InputField.OrNull()?.Changed.Remove(OnValueChanged);
    }

    private async void InputFieldClicked(string text)
    {
        try
        {
            var mayWrite = await IsAllowedToChatCheck(Lifetime);
            InputField!.IsReadOnly = !mayWrite;
            if (!mayWrite)
                InputField.Text = "";
        }
        catch (OperationCanceledException)
        {
        }
        catch (Exception e)
        {
            Report.Exception(e);
        }
    }

    private void OnValueChanged(string text)
    {
        // An earlier listener may have turned a smiley's code into its emoji.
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
