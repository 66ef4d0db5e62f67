namespace Vyx2.Core;

/// <summary>Vibrates the player's device. On a desktop computer this does nothing.</summary>
public sealed class VibrationManager
{
    private static readonly StaticState<VibrationManager> Current = new(() => new VibrationManager());

    public static VibrationManager Instance => Current.Value;

    public void VibratePop()
    {
    }

    public void VibratePeek()
    {
    }

    public void VibrateNope()
    {
    }
}
