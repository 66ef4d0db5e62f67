namespace Zephra.UI;

/// <summary>The cells of an <see cref="ItemGrid"/>, which sizes the content itself.</summary>
public sealed class ItemGridLayout : GridLayout;
