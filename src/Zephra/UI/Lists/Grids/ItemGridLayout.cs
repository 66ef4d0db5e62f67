namespace Zephra.UI;

/// <summary>Places the cells of an <see cref="ItemGrid"/>. The grid itself sets the size of the content.</summary>
public sealed class ItemGridLayout : GridLayout;
