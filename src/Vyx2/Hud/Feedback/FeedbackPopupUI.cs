using Zephra.UI;

namespace Vyx2.Hud;

/// <summary>Lets players write what they think of the game.</summary>
public sealed class FeedbackPopupUI : UILoadable
{
    public FeedbackPopupUI() => ResourceId = "feedback_popup";
}
