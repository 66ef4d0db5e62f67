using System.Numerics;
using Engine.Physics;
using Zephra.Account;

namespace Vyx2.Creations;

/// <summary>A text that can be placed freely in a creation.</summary>
public sealed partial class UGCTextElement : ColorableUGCElement, IResizable, IUGCSelectable, IUGCDeletable, IFilteredTextContainer
{
    private BoxCollider? boxCollider;

    /// <summary>Raised after each change of the style or the text.</summary>
    public event Action<UGCTextElement>? Updated;

    public event Action<IFilteredTextContainer>? TextUpdated;

    /// <summary>Raised with the text from before when the player takes one back because it has his password.</summary>
    public event Action<UGCTextElement, string>? PasswordTakenBack;

    public ElementTextBox Box { get; set; } = null!;

    private UGCTextModel TextModel => (UGCTextModel)model!;

    public override Task OnModelUpdated()
    {
        var text = TextModel;
        SetWidth(text.Width);
        ApplyAlignmentIndex(text.AlignmentIndex);
        SetFontAndMaterialIndex(text.FontIndex == -1 ? DefaultFontIndex : text.FontIndex, text.MaterialIndex);
        SetBackgroundIndex(text.BackgroundIndex);
        UpdateColors();
        Box.Show(text.Text);
        TextUpdated?.Invoke(this);
        return Task.CompletedTask;
    }

    public string GetText() => Box.Text;

    public void SetText(string? text) => Box.Show(TextModel.Text = text);

    public void UpdateModel()
    {
        TextModel.Text = Box.Text;
        Updated?.Invoke(this);
    }

    public void SetWidth(float width)
    {
        TextModel.Width = Box.RectTransform.SetWidth(width);
        Box.FitHeight();
        OnResized();
    }

    /// <summary>Sets the width only; the height follows the text.</summary>
    public void SetSize(Vector3 size) => SetWidth(Box.RectTransform.WidthFor(size, Transform));

    public override Vector3 GetLocalSize() => Box.RectTransform.ScaledSize();

    public override Bounds GetBounds() => Box.RectTransform.LocalBounds();

    public override BoxCollider AddCollider()
    {
        Box.InviteToWrite();
        return boxCollider = base.AddCollider();
    }

    public RectTransform? GetCaretTransform() => Box.InputField.CaretTransform;

    public void OnSelected() => Box.Select();

    public void OnDeselected()
    {
        if (!Box.Deselect(TakeBack))
            return;

        UpdateModel();
        TextUpdated?.Invoke(this);
    }

    /// <summary>Whether the element can be deleted. It cannot while its text is edited, since the Delete key is then meant for the text.</summary>
    public bool CanDelete() => !Box.InputField.IsFocused;

    protected override void OnAwake()
    {
        fontSizeOriginal = Box.Display.Size;
        Box.Resized += OnResized;

        // The text is stored at each change, because a movie may start, or the window close, before the editing has ended.
        Box.InputField.Changed.Add(_ => UpdateModel());
    }

    private void TakeBack(string before)
    {
        // A movie may show another clip by now, in which this element has another text.
        if (CheckForPassword.IsWholePasswordIn(Box.Text))
            SetText(before);
        PasswordTakenBack?.Invoke(this, before);
    }

    private void OnResized()
    {
        boxCollider.OrNull()?.Size = GetLocalSize();
        HasChanged = true;
    }
}
