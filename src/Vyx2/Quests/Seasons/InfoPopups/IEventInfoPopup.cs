using Zephra.UI;

namespace Vyx2.Quests;

/// <summary>The panel that introduces a seasonal event.</summary>
public interface IEventInfoPopup : IView
{
    void SetModel(SeasonPopupInfo seasonPopupInfo);
}
