namespace Zephra.Avatars;

/// <summary>One of the colours of an item, as a colour picker shows it.</summary>
public sealed class ColorLayerModel(int layerPosition, Color selectedColor, Color defaultColor)
{
    public delegate void UpdateEventRaiser();

    public event UpdateEventRaiser? OnModelUpdated;

    /// <summary>Raised before the thing stops to listen, so that it still gets back the colour that it had before one was tried out.</summary>
    public event Action? Releasing;

    public int LayerPosition { get; set; } = layerPosition;

    public Color SelectedColor { get; set; } = selectedColor;

    public Color DefaultColor { get; set; } = defaultColor;

    public bool IsSelected { get; set; }

    public void SetColor(Color color)
    {
        SelectedColor = color;
        OnModelUpdated?.Invoke();
    }

    /// <summary>Ends all that a colour picker still does to the layer, and then stops listening to it.</summary>
    public void Release(UpdateEventRaiser listener)
    {
        Releasing?.Invoke();
        OnModelUpdated -= listener;
    }

    public void SetSelected(bool isSelected)
    {
        IsSelected = isSelected;
        OnModelUpdated?.Invoke();
    }
}
