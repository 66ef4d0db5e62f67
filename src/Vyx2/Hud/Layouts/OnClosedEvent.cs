/*
 * Passes the closed screen itself to whoever listens to IClosable.OnClosed.
 */
namespace Vyx2.Hud;

public delegate void OnClosedEvent(IClosable closable);
