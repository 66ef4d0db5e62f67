using Engine.UI;

namespace Zephra.UI;

/// <summary>Meets the pointer and shows nothing.</summary>
public sealed class EmptyGraphic : Graphic;
