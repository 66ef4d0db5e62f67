namespace Engine.UI;

public interface IWheelHandler
{
    /// <summary>The notches are in <see cref="PointerEvent.Wheel"/>, +1 for one notch up.</summary>
    void OnWheel(PointerEvent e);
}
