using Engine.UI;

namespace Vyx2.Creations;

/// <summary>A group of toggles of which exactly one is always on.</summary>
public sealed class ToggleGroupSingleSelectable : ToggleGroup
{
    public Toggle? GetSelectedToggle() => Active;
}
