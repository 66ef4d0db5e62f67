namespace Zephra.UI;

/// <summary>
/// The texts and buttons of a simple popup. Derived classes override what the buttons do; to close the popup they call
/// <see cref="ViewModel.Close"/>.
/// </summary>
/// <remarks>The view reads the values only once, when it gets the model, so set them before.</remarks>
public class GenericPopupViewModel : ViewModel
{
    public GenericPopupViewModel()
    {
        AcceptCommand = new RelayCommand(AcceptAction);
        DeclineCommand = new RelayCommand(DeclineAction);
        LinkCommand = new RelayCommand(LinkAction);
        BackCommand = new RelayCommand(BackAction);
    }

    /// <summary>All texts here are already translated. A part without a text is hidden.</summary>
    public string? Header { get; set; }

    public string? Body1 { get; set; }

    public string? Body2 { get; set; }

    public string? Accept { get; set; }

    public string? Decline { get; set; }

    public string? Link { get; set; }

    public bool ShowBackButton { get; set; }

    /// <summary>The label of an image style for the corner decoration; null keeps the template's own look.</summary>
    public string? CornerDecoStyleName { get; set; }

    public bool ShowCornerDeco { get; set; } = true;

    public bool OverlayEnabled { get; set; } = true;

    /// <summary>Whether a click on the overlay beside the popup closes it.</summary>
    public bool OverlayCloseOnClick { get; set; }

    /// <summary>Whether declining changes nothing, so that Escape may decline if the popup offers no other way out.</summary>
    public bool DeclineIsHarmless { get; set; }

    public ICommand AcceptCommand { get; set; }

    public ICommand DeclineCommand { get; set; }

    public ICommand LinkCommand { get; set; }

    public ICommand BackCommand { get; set; }

    public virtual void AcceptAction()
    {
    }

    public virtual void DeclineAction()
    {
    }

    public virtual void LinkAction()
    {
    }

    public virtual void BackAction()
    {
    }
}
