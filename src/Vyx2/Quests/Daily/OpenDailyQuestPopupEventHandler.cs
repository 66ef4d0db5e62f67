namespace Vyx2.Quests;

public sealed class OpenDailyQuestPopupEventHandler : IEventHandler<OpenDailyQuestPopupEvent>
{
    public void Execute(OpenDailyQuestPopupEvent e)
    {
        DailyQuestNotificationController.Instance.ShowNotifications(false);
        if (Managers.UIManager.GetFirstInstanceOf<DailyQuestsPopup>() is null)
            Managers.UIManager.Open<DailyQuestsPopup>(nameof(UIConfig.FixedLayers.Back)).Closed += _ => DailyQuestNotificationController.Instance.ShowWhatWaits();
    }
}
