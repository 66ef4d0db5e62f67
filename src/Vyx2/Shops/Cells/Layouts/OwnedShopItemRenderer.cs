using Vyx2.Quests;

namespace Vyx2.Shops;

/// <summary>A cell of the dressing room. A click puts its item on the avatar.</summary>
public class OwnedShopItemRenderer : WearableShopItemRendererOwned
{
    protected override void Click()
    {
        base.Click();
        CloseJokerPanel.Dispatch();
        DressingRoomSwitchItemSelected.ExecuteSwitchSelection(this);
        IntroQuest.TryComplete(CancellationToken.None, IntroQuestId.intro_quest_2022_dressup_1_DressingShopContainer).Detach("A step of the intro was lost");
    }
}
