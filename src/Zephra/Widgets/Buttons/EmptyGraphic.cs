using Engine.UI;

namespace Zephra.Widgets;

/// <summary>Meets the pointer and shows nothing.</summary>
public sealed class EmptyGraphic : Graphic;
