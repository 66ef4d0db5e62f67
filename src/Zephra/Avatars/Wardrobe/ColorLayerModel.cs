namespace Zephra.Avatars;

/// <summary>One of the colours of an item, as a colour picker shows it.</summary>
public sealed class ColorLayerModel(int layerPosition, Color selectedColor, Color defaultColor)
{
    public delegate void UpdateEventRaiser();

    public event UpdateEventRaiser? OnModelUpdated;

    public int LayerPosition { get; set; } = layerPosition;

    public Color SelectedColor { get; set; } = selectedColor;

    public Color DefaultColor { get; set; } = defaultColor;

    public bool IsSelected { get; set; }

    public void SetColor(Color color)
    {
        SelectedColor = color;
        OnModelUpdated?.Invoke();
    }

    public void SetSelected(bool isSelected)
    {
        IsSelected = isSelected;
        OnModelUpdated?.Invoke();
    }
}
