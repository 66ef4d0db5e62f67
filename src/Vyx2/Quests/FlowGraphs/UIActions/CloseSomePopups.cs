using Vyx2.Rooms;
using Vyx2.Social;

namespace Vyx2.Quests;

/// <summary>Closes popups that would cover a quest: the shop in the room, player profiles and the request for a parent's e-mail address.</summary>
public sealed class CloseSomePopups : ActionUnit
{
    private const string ParentEmailPopup = "431b7aac-90ac-4672-9e17-08dcf9b8165f";

    protected override void Run()
    {
        EventBus.Instance.Publish(new ChatroomShopManagerEvent(ChatroomShopManagerEventType.CloseCurrentShop));
        ProfilePopupManager.CloseCurrentProfilePopup();
        Managers.UIManager.CloseAllInstancesOf(ParentEmailPopup);
    }
}
