namespace Zephra.UI;

/// <summary>
/// What a simple popup says and asks. Popups derive from it and override what their buttons do; one that is to go away
/// calls <see cref="ViewModel.Close"/>.
/// </summary>
/// <remarks>The view reads the values once, when it gets the model: fill them before.</remarks>
public class GenericPopupViewModel : ViewModel
{
    public GenericPopupViewModel()
    {
        AcceptCommand = new RelayCommand(AcceptAction);
        DeclineCommand = new RelayCommand(DeclineAction);
        LinkCommand = new RelayCommand(LinkAction);
        BackCommand = new RelayCommand(BackAction);
    }

    /// <summary>Already translated, like all texts here; a part without a text does not show.</summary>
    public string? Header { get; set; }

    public string? Body1 { get; set; }

    public string? Body2 { get; set; }

    public string? Accept { get; set; }

    public string? Decline { get; set; }

    public string? Link { get; set; }

    public bool ShowBackButton { get; set; }

    /// <summary>The label of an image style; none leaves the decoration as it is.</summary>
    public string? CornerDecoStyleName { get; set; }

    public bool ShowCornerDeco { get; set; } = true;

    public bool OverlayEnabled { get; set; } = true;

    /// <summary>Whether a click beside the popup closes it, where it has an overlay.</summary>
    public bool OverlayCloseOnClick { get; set; }

    /// <summary>Whether declining changes nothing, so that Escape may do it where nothing else leads out.</summary>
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
