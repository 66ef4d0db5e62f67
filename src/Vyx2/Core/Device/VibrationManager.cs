namespace Vyx2.Core;

/// <summary>Short shakes of the player's device. A desktop has nothing to shake, so they pass unfelt.</summary>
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
