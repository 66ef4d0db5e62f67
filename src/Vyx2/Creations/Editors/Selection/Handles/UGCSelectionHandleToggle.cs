using Vyx2.UI;
using Zephra.UI;

namespace Vyx2.Creations;

/// <summary>Several buttons in the same place beside the frame, of which only the one that applies is visible.</summary>
public abstract class UGCSelectionHandleToggle : UGCSelectionHandle
{
    private readonly List<(ButtonUI Button, Action Handler)> wiredButtons = [];

    protected IReadOnlyList<ButtonUI> Buttons { get; private set; } = [];

    public override void OnGraphicsLoaded(IReadOnlyList<ButtonUI> graphics)
    {
        Buttons = graphics;
        foreach (var (button, handler) in graphics.Zip(Handlers))
        {
            UIUtility.AddInPlaceholder(button.GetRectTransform(), GraphicsPlaceholder);
            UIUtility.DuplicateAnchorData(button.GetRectTransform(), GraphicsPlaceholder);
            button.Clicked += handler;
            wiredButtons.Add((button, handler));
        }
    }

    /// <summary>The action of each button, in the buttons' order.</summary>
    protected abstract IReadOnlyList<Action> Handlers { get; }

    protected void ShowOnly(int? index)
    {
        for (var i = 0; i < Buttons.Count; i++)
            Buttons[i].Visible = i == index;
    }

    protected override void OnDestroyed()
    {
        foreach (var (button, handler) in wiredButtons)
            button.OrNull()?.Clicked -= handler;
        base.OnDestroyed();
    }
}
