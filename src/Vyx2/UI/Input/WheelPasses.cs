namespace Vyx2.UI;

/// <summary>Lets the mouse wheel zoom the world behind a part of the UI.</summary>
public sealed class WheelPasses : Component;
