namespace Engine.UI;

public interface IWheelHandler
{
    /// <summary>Called when the mouse wheel turns over the object. <see cref="PointerEvent.Wheel"/> contains the notches; positive is up.</summary>
    void OnWheel(PointerEvent e);
}
