/*
 * Shows a link model as a text, a clear area or an arrow, whichever the model's type says, and
 * writes edits back to that same model. OnModelUpdated switches the matching object on, sets its
 * width and then fills in the text. Width changes go through SetWidth, which ends in OnResized, so
 * that the collider and the change flag follow. A model has to be set before sizes or text are
 * touched, because Widget dereferences it.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Physics;

namespace Vyx2.Creations;

/// <summary>A link to another creation, shown as an arrow, a text or an invisible area.</summary>
public sealed class WidgetElement : UGCElement, IResizable, IUGCSelectable, IUGCDeletable, IFilteredTextContainer
{
    private const float NewTextWidth = 300f;
    private const float NewClearWidth = 100f;

    private BoxCollider? boxCollider;

    public event Action<WidgetElement>? Updated;

    public event Action<IFilteredTextContainer>? TextUpdated;

    public SpriteRenderer Arrow { get; set; } = null!;

    public RectTransform ButtonCanvas { get; set; } = null!;

    public RectTransform ClearCanvas { get; set; } = null!;

    public ElementTextBox TextBox { get; set; } = null!;

    private WidgetElementModel Widget => (WidgetElementModel)model!;

    private bool IsText => model?.Type == UGCElementType.WidgetText;

    private bool IsClear => model?.Type == UGCElementType.WidgetClear;

    /// <summary>
    /// Follows the current type, so sizes are read from and written to the form that is showing; an
    /// arrow uses ButtonCanvas.
    /// </summary>
    private RectTransform Box => IsText ? TextBox.RectTransform : IsClear ? ClearCanvas : ButtonCanvas;

    public override Task OnModelUpdated()
    {
        var widget = Widget;
        TextBox.SceneObject.SetActive(IsText);
        ClearCanvas.SceneObject.SetActive(IsClear);
        Arrow.SceneObject.SetActive(!IsText && !IsClear);
        // A stored width of 0 counts as not chosen: a text then gets 300, a clear area 100 and an
        // arrow 0. SetWidth writes the result into the model, so the default is stored too.
        SetWidth(widget.Width != 0f ? widget.Width : IsText ? NewTextWidth : IsClear ? NewClearWidth : 0f);
        if (IsText)
        {
            TextBox.Show(widget.Text);
            TextUpdated?.Invoke(this);
        }

        return Task.CompletedTask;
    }

    public void SetUGCLink(string? ugcId, string? snapshotResourceId) => (model as WidgetElementModel)?.SetUGC(ugcId, snapshotResourceId);

    public string GetText() => TextBox.Text;

    public void SetText(string? text) => TextBox.Show(Widget.Text = text);

    public void UpdateModel()
    {
        if (IsText)
            Widget.Text = TextBox.Text;
        Updated?.Invoke(this);
    }

    public void SetWidth(float width)
    {
        // Stores what the box returns, which need not be the width asked for.
        Widget.Width = Box.SetWidth(width);
        if (IsText)
            TextBox.FitHeight();
        OnResized();
    }

    public void SetSize(Vector3 size) => SetWidth(Box.WidthFor(size, Transform));

    public override Vector3 GetLocalSize() => IsText || IsClear ? Box.ScaledSize() : new Vector3(Arrow.Sprite!.Size, 0.01f);

    public override Bounds GetBounds() => Box.LocalBounds();

    public override BoxCollider AddCollider()
    {
        TextBox.InviteToWrite();
        return boxCollider = base.AddCollider();
    }

    public void OnSelected() => TextBox.Select();

    public void OnDeselected()
    {
        // A false result ends the deselection here, without raising Updated or TextUpdated.
        if (!TextBox.Deselect(SetText))
            return;

        UpdateModel();
        TextUpdated?.Invoke(this);
    }

    public bool CanDelete() => !TextBox.InputField.IsFocused;

    protected override void OnAwake()
    {
        TextBox.Resized += OnResized;

        // The text is stored at each change, because the window may close before the editing has ended.
        TextBox.InputField.Changed.Add(_ => Widget.Text = TextBox.Text);
    }

    /// <summary>Mirrors the text back if the link was mirrored, so that it stays readable.</summary>
    protected override void OnLateUpdate() => TextBox.InputField.Transform.LocalScale = new Vector3(Transform.LocalScale.X < 0f ? -1f : 1f, 1f, 1f);

    private void OnResized()
    {
        // Until AddCollider has run there is no collider, and only the change flag is set.
        boxCollider.OrNull()?.Size = GetLocalSize();
        HasChanged = true;
    }
}
