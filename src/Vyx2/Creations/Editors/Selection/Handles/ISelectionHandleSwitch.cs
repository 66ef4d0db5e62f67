namespace Vyx2.Creations;

/// <summary>A handle that switches a mode of its editor on and off.</summary>
public interface ISelectionHandleSwitch
{
    event Action<SelectionHandleSwitchType, bool>? Switched;
}
