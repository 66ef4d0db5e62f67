/*
 * Passes the clicks of a given button on to OpenCarriables, from construction until Dispose, which
 * detaches the handler but leaves the button itself visible.
 */
using Zephra.UI;

namespace Vyx2.Rooms;

/// <summary>The backpack button of the main screen.</summary>
public sealed class CarriablesInventoryButton : IDisposable
{
    private readonly ButtonUI btn;

    public CarriablesInventoryButton(ButtonUI button)
    {
        btn = button;
        btn.Clicked += OnClicked;
        btn.Button.SwitchesBack = true;
        btn.Visible = true;
    }

    public event Action? OpenCarriables;

    public void Dispose() => btn.Clicked -= OnClicked;

    private void OnClicked() => OpenCarriables?.Invoke();
}
