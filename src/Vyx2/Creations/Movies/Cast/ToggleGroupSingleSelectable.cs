using Engine.UI;

namespace Vyx2.Creations;

/// <summary>Toggles of which always one is on.</summary>
public sealed class ToggleGroupSingleSelectable : ToggleGroup
{
    public Toggle? GetSelectedToggle() => Active;
}
