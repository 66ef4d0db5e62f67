using Engine.UI;

namespace Zephra.UI;

/// <summary>Reacts to the pointer but draws nothing.</summary>
public sealed class EmptyGraphic : Graphic;
