namespace Zephra.UI;

/// <summary>The texts and the place of a tooltip. A part without a text is hidden.</summary>
/// <remarks>The view reads the values only once, when it gets the model, so set them before.</remarks>
public class GenericTooltipViewModel : ViewModel
{
    public GenericTooltipViewModel() => LinkCommand = new RelayCommand(LinkAction);

    public string? HeaderKey { get; set; }

    /// <summary>Despite its name this is the text itself, already translated.</summary>
    public string? BodyKey { get; set; }

    public string? LinkKey { get; set; }

    public ICommand LinkCommand { get; set; }

    public Direction Direction { get; set; }

    public RectTransform? SpawnOrigin { get; set; }

    /// <summary>Units between the tooltip and its element.</summary>
    public int Padding { get; set; }

    public GenericTooltipViewModel WithContext(RectTransform spawnOrigin, Direction direction, int padding)
    {
        SpawnOrigin = spawnOrigin;
        Direction = direction;
        Padding = padding;
        return this;
    }

    public virtual void LinkAction()
    {
    }
}
