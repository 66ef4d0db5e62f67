using Zephra.UI;

namespace Vyx2.Quests;

/// <summary>A popup that introduces a seasonal event.</summary>
public interface IEventInfoPopup : IView
{
    void SetModel(SeasonPopupInfo seasonPopupInfo);
}
