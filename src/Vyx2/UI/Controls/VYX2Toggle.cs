using Zephra.UI;

namespace Vyx2.UI;

/// <summary>A toggle made of two buttons in the same place. Only the one for the current value is visible; a click on it changes the value.</summary>
public class VYX2Toggle : IDisposable
{
    private readonly ButtonUI onButton;
    private readonly ButtonUI offButton;

    public VYX2Toggle(ButtonUI onButton, ButtonUI offButton, bool isOnByDefault)
    {
        (this.onButton, this.offButton) = (onButton, offButton);
        onButton.Clicked += TurnOff;
        offButton.Clicked += TurnOn;
        Show(isOnByDefault);
    }

    public event Action<bool>? OnValueChanged;

    public virtual void Dispose()
    {
        onButton.Clicked -= TurnOff;
        offButton.Clicked -= TurnOn;
        GC.SuppressFinalize(this);
    }

    private void TurnOn() => Change(true);

    private void TurnOff() => Change(false);

    private void Change(bool isOn)
    {
        Show(isOn);
        Receivers.Tell(OnValueChanged, receiver => receiver(isOn));
    }

    private void Show(bool isOn) => (onButton.Visible, offButton.Visible) = (isOn, !isOn);
}
