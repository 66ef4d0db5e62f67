using Engine.UI;
using Zephra.Account;
using Zephra.Creations;
using Zephra.Social;
using Zephra.UI;

namespace Vyx2.Creations;

/// <summary>Checks a player's text with the text filter, and shows him what he has to change.</summary>
public static class PreCheckTextHandler
{
    private const float WaitingAlpha = 0.5f;
    private const float SecondsToRead = 6f;

    public static Task<bool> TestForFiltering(InputFieldUI inputField, CancellationToken ct) => TestForFiltering(inputField.InputField, ct);

    /// <summary>Checks the text in a field, which is locked meanwhile. The field stays locked if the text is allowed and will be used.</summary>
    /// <returns>True if the text must not be used as it is.</returns>
    public static async Task<bool> TestForFiltering(InputField inputField, CancellationToken ct)
    {
        EnableInput(inputField, false);
        GreyifyInput(inputField, true);
        var isRejected = true;
        try
        {
            isRejected = !string.IsNullOrWhiteSpace(inputField.Text) && await IsRejected(inputField, ct);
            return isRejected;
        }
        finally
        {
            // If the caller has cancelled, the field is no longer needed.
            if (!ct.IsCancellationRequested && inputField.IsAlive())
            {
                GreyifyInput(inputField, false);
                if (isRejected)
                    EnableInput(inputField, true);
            }
        }
    }

    /// <summary>Tells the player why words are hidden in a creation, where nothing marks them in red. New words stand high on it, so the reason comes below.</summary>
    public static void Explain(PreCheckTextResponseData result)
    {
        var reason = IsUnsafe(result) ? UnsafeWords.Explain() : GenericNotificationPopup.Open("VYX2_UGC_WORDS_HIDDEN", null, SecondsToRead, closeOnClickOutside: true);
        reason?.MoveToFoot();
    }

    /// <summary>Whether words are hidden because they could lead somebody to the player.</summary>
    public static bool IsUnsafe(PreCheckTextResponseData result) =>
        result.GetPolicyData().HighestRiskLevel == FilteredWordsTooltipViewModel.RISK_LEVEL_UNKNOWN_WORDS;

    public static void EnableInput(InputField inputField, bool value) => (inputField.IsReadOnly, inputField.IsInteractable) = (!value, value);

    public static void GreyifyInput(InputField inputField, bool value)
    {
        if (inputField.Display is { } text)
            text.Color = text.Color with { A = value ? WaitingAlpha : 1f };
    }

    /// <summary>
    /// Whether the text is rejected. It also is if the filter does not answer, and then the player sees an error. Only the game knows the player's password,
    /// so the filter could not find that.
    /// </summary>
    private static async Task<bool> IsRejected(InputField inputField, CancellationToken ct)
    {
        if (CheckForPassword.IsWholePasswordIn(inputField.Text))
        {
            CheckForPassword.Instance.OpenPasswordWarningPopup(inputField.Text, (_, _) => { });
            inputField.Text = CheckForPassword.Hide(inputField.Text);
            return true;
        }

        var result = await UgcManager.PreCheckText(inputField.Text, ct);
        if (result?.HasFilteredData() == false)
            return false;
        if (!inputField.IsAlive())
            return true;

        EnableInput(inputField, true);
        if (result is not null)
            Colorize(result, inputField);
        else
            EventBus.Instance.Publish(new GenericErrorPopupEvent());
        return true;
    }

    /// <summary>
    /// Shows the text with the forbidden parts replaced and in red, and lets the player change it. If they could lead somebody to him, he is told so, since
    /// nothing is bad about the words themselves.
    /// </summary>
    private static void Colorize(PreCheckTextResponseData result, InputField inputField)
    {
        var text = inputField.Display!;
        text.IsRich = false;
        inputField.SetSilently(result.GetFilteredText());
        inputField.Activate();
        inputField.MoveToEnd();
        var red = ((TextStyle)Managers.StyleManager.GetStyleByLabel("text_warning")!).Data.Color;
        foreach (var part in result.GetPolicyData().FilteredParts)
        {
            for (var i = part.Start; i <= part.End; i++)
                text.SetCharacterColor(i, red);
        }

        if (IsUnsafe(result))
            UnsafeWords.Explain();
    }
}
