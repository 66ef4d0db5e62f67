namespace Zephra.UI;

/// <summary>What a tooltip says, and where it stands. A part without a text does not show.</summary>
/// <remarks>The view reads the values once, when it gets the model: fill them before.</remarks>
public class GenericTooltipViewModel : ViewModel
{
    public GenericTooltipViewModel() => LinkCommand = new RelayCommand(LinkAction);

    public string? HeaderKey { get; set; }

    /// <summary>Shown as it is, not translated.</summary>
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
