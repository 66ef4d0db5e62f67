namespace Vyx2.Shops;

/// <summary>The two rows of toggles around a shop.</summary>
public enum ToggleGroup
{
    Group1 = 0,
    Group2 = 1,
}
