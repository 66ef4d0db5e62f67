using System.Numerics;
using Engine.Text;
using Engine.UI;
using Zephra.Account;

namespace Vyx2.Creations;

/// <summary>The canvas on which an element's text is shown and edited. Its height follows the text.</summary>
public sealed class ElementTextBox : Component
{
    private bool isSelected;
    private string textBefore = "";

    /// <summary>Raised when the height has changed.</summary>
    public event Action? Resized;

    public InputField InputField { get; set; } = null!;

    /// <summary>Whether the player is editing the text. The first click only selects the element, so that it can be moved.</summary>
    public bool IsEditing { get; private set; }

    public TextGraphic Display => InputField.Display!;

    public TextGraphic Placeholder => (TextGraphic)InputField.Placeholder!;

    public string Text => InputField.Text;

    public void Show(string? text)
    {
        InputField.SetSilently(text ?? "");
        FitHeight();
    }

    /// <summary>Shows the placeholder, which invites to write. Only editors call this, so other viewers do not see it.</summary>
    public void InviteToWrite() => Placeholder.SceneObject.SetActive(true);

    /// <summary>Selects the element, or edits its text if it is already selected. An empty text can be edited at once, and still be moved.</summary>
    public void Select()
    {
        if (!isSelected)
            textBefore = Text;
        if (isSelected && IsActiveAndEnabled)
            this.Get<Canvas>()!.TakesHits = IsEditing = true;
        if (IsEditing || Text.Length == 0)
            InputField.Activate();
        isSelected = true;
    }

    /// <summary>Ends the editing. Returns false if the element was not selected.</summary>
    /// <param name="takeBack">Called with the text from before if the player has written his password.</param>
    public bool Deselect(Action<string> takeBack)
    {
        if (!isSelected)
            return false;

        this.Get<Canvas>()!.TakesHits = IsEditing = isSelected = false;
        InputField.Deactivate();
        if (Text.Length > 0)
        {
            InputField.TranslateSmiley(checkLastWord: true);
            FitHeight();
            if (Text != textBefore)
                WarnOfPassword(textBefore, takeBack);
        }

        return true;
    }

    /// <summary>Adapts the height to the text. Call it after every change that may change the line breaks.</summary>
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

    private void WarnOfPassword(string before, Action<string> takeBack) => PasswordWarning.ShowIfNeeded(Text, () => takeBack(before), Lifetime);
}
