/*
 * Keeps a chat field read-only until a selection has passed the permission check, and shows the
 * length of its text against the limit. Setup must run before the field is used, because it sets
 * the limit and connects both handlers: selecting starts the check, and a change refreshes the
 * counter. Removal disconnects them.
 */
using Engine.Text;
using Engine.UI;
using Vyx2.Account;
using Zephra.Account;

namespace Vyx2.UI;

/// <summary>A field for chat that takes text only from those who may chat, and counts it.</summary>
public class InputWithCounter : Component
{
    public InputField? InputField { get; set; }

    public TextGraphic? ChatFeedCounter { get; set; }

    public int InputTextLimit { get; set; }

    /// <summary>Called once by the screen that holds the field.</summary>
    public void Setup()
    {
        InputField!.Limit = InputTextLimit;
        InputField.IsReadOnly = true;
        InputField.Selected.Add(InputFieldClicked);
        EnableInput();
    }

    protected virtual void EnableInput() => InputField!.Changed.Add(OnValueChanged);

    /// <summary>
    /// A missing profile gives null, not false, so it is refused like a guest, without asking the
    /// model.
    /// </summary>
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
            // Checked anew at each selection, so a lost permission locks the field again. If the
            // check throws, the field keeps its former state.
            InputField!.IsReadOnly = !await IsAllowedToChatCheck(Lifetime);
        }
        catch (OperationCanceledException)
        {
        }
        catch (Exception e)
        {
            ServiceLocator.GetInstance<ILogIt>().LogException(e);
        }
    }

    private void OnValueChanged(string text)
    {
        if (!ChatFeedCounter.IsAlive())
            return;

        ChatFeedCounter.SceneObject.SetActive(text.Length > 0);
        if (text.Length > 0)
            ChatFeedCounter.Text = $"{text.Length}/{InputTextLimit}";
    }
}
