using Zephra.UI;

namespace Vyx2.UI;

/// <summary>A popup with a short message and a button to close it.</summary>
public sealed class GenercPopupTest : UILoadable
{
    /// <summary>The key of the headline; <see cref="Message"/> is the key of the text.</summary>
    public string Title { get; set; } = "";

    public string Message { get; set; } = "";

    protected override void OnAwake()
    {
        base.OnAwake();
        ResourceId = "generic_info_popup";
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        GetComponentByName<TextUI>("title_text")!.SetLocalizeKey(Title);
        GetComponentByName<TextUI>("message_text")!.SetLocalizeKey(Message);
        GetComponentByName<ButtonUI>("confirm_button")!.Clicked += Close;
    }
}
