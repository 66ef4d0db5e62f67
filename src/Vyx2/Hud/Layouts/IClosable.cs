namespace Vyx2.Hud;

public delegate void OnClosedEvent(IClosable closable);

/// <summary>A screen that takes its frame along when it goes.</summary>
public interface IClosable
{
    event OnClosedEvent? OnClosed;
}
