namespace Vyx2.Hud;

/// <summary>A screen that takes its frame along when it goes.</summary>
public interface IClosable
{
    event OnClosedEvent? OnClosed;
}
