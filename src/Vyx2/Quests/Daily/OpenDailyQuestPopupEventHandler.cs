/*
 * Hides the badge while the popup is open and, once it closes, lets unclaimed rewards decide
 * whether it returns.
 */
namespace Vyx2.Quests;

public sealed class OpenDailyQuestPopupEventHandler : IEventHandler<OpenDailyQuestPopupEvent>
{
    public void Execute(OpenDailyQuestPopupEvent e)
    {
        DailyQuestNotificationController.Instance.ShowNotifications(false);
        Managers.UIManager.OpenOnce<DailyQuestsPopup>(nameof(UIConfig.FixedLayers.Back))?.Closed += _ => DailyQuestNotificationController.Instance.ShowWhatWaits();
    }
}
