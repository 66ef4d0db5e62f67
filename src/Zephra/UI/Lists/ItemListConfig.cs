/*
 * Copies settings to a list without starting a layout, so a live list takes over only top speed
 * and deceleration at once.
 */
namespace Zephra.UI;

/// <summary>The settings of a list that is created by code.</summary>
public sealed record ItemListConfig
{
    public bool ConstantSizeRenderers { get; init; }

    /// <summary>
    /// Used only in a vertical layout; in an upright window a positive UprightColumns on the list,
    /// which this record leaves unchanged, takes precedence.
    /// </summary>
    public int ColumnsAmount { get; init; }

    public int RowsAmount { get; init; }

    public ItemList.ScrollDirection Direction { get; init; }

    public float TopScrollSpeed { get; init; } = 30f;

    public float Deceleration { get; init; } = 0.5f;

    public IntVector2 ExternalPadding { get; init; }

    public IntVector2 InternalPadding { get; init; }

    public void ApplyConfigToItemList(ItemList list)
    {
        (list.ConstantSizeRenderers, list.Direction) = (ConstantSizeRenderers, Direction);
        (list.AmountColumns, list.AmountRows) = (ColumnsAmount, RowsAmount);
        (list.ExternalPadding, list.InternalPadding) = (ExternalPadding, InternalPadding);
        list.SetTopSpeed(TopScrollSpeed);
        list.SetDeceleration(Deceleration);
    }
}
