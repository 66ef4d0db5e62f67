using System.Numerics;
using Engine.Text;
using Engine.UI;
using Zephra.Account;

namespace Vyx2.Creations;

/// <summary>The canvas on which an element's text is shown and typed. It is as high as its text.</summary>
public sealed class ElementTextBox : Component
{
    private bool isSelected;

    /// <summary>Raised when the height has followed the text.</summary>
    public event Action? Resized;

    public InputField InputField { get; set; } = null!;

    /// <summary>Whether the player types. A first click only selects the element, so that it can be moved.</summary>
    public bool IsEditing { get; private set; }

    public TextGraphic Display => InputField.Display!;

    public TextGraphic Placeholder => (TextGraphic)InputField.Placeholder!;

    public string Text => InputField.Text;

    public void Show(string? text)
    {
        InputField.SetSilently(text ?? "");
        FitHeight();
    }

    /// <summary>Only who can write here is asked to, not who looks at the creation.</summary>
    public void InviteToWrite() => Placeholder.SceneObject.SetActive(true);

    /// <summary>An empty text can be written at once, and can be moved all the same.</summary>
    public void Select()
    {
        if (isSelected && IsActiveAndEnabled)
            this.Get<Canvas>()!.TakesHits = IsEditing = true;
        if (IsEditing || Text.Length == 0)
            InputField.Activate();
        isSelected = true;
    }

    /// <summary>Ends the typing, and says whether the element was selected.</summary>
    /// <param name="keepAnyway">Gets a text that holds the player's password when he has been warned and wants it all the same.</param>
    public bool Deselect(Action<string>? keepAnyway = null)
    {
        if (!isSelected)
            return false;

        this.Get<Canvas>()!.TakesHits = IsEditing = isSelected = false;
        InputField.Deactivate();
        if (Text.Length > 0)
        {
            InputField.TranslateSmiley(checkLastWord: true);
            FitHeight();
            WarnOfPassword(Text, keepAnyway).Detach("A text could not be checked for the player's password");
        }

        return true;
    }

    /// <summary>To be called after every change that can break the lines differently.</summary>
    public void FitHeight()
    {
        var input = InputField.RectTransform;
        var shown = Text.Length > 0 ? InputField.PreferredHeight : Placeholder.GetPreferredSize(input.Width, 0f).Y;
        var height = shown + input.OffsetMin.Y - input.OffsetMax.Y;
        if (Maths.Same(height, RectTransform.Height))
            return;

        RectTransform.SetSize(1, height);
        Display.RectTransform.AnchoredPosition = Vector2.Zero;
        Resized?.Invoke();
    }

    protected override void OnCreated()
    {
        Placeholder.SceneObject.SetActive(false);
        InputField.Changed.Add(_ =>
        {
            InputField.TranslateSmiley(checkLastWord: false);
            FitHeight();
        });
    }

    private async Task WarnOfPassword(string text, Action<string>? keepAnyway)
    {
        if (!await CheckForPassword.Instance.HasPasswordIn(text, Lifetime))
            return;

        CheckForPassword.Instance.OpenPasswordWarningPopup(text, (isKept, kept) =>
        {
            if (isKept && this.IsAlive())
                keepAnyway?.Invoke(kept);
        });
    }
}
