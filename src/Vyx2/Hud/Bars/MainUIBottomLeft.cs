/*
 * Connects two buttons of this corner to shop events on the event bus. OnAwake names the layout,
 * SetupComponents looks up the buttons in it, and both handlers end in Open, whose event type says
 * what is to be opened.
 */
using Vyx2.Quests;
using Vyx2.Rooms;
using Zephra.UI;

namespace Vyx2.Hud;

/// <summary>The lower left corner of the main screen, with buttons for the avatar's animations and for things to carry.</summary>
public sealed class MainUIBottomLeft : UILoadable
{
    private const string BackpackButton = "2f223e7b-e0d5-46ab-9b40-32c9b44f939c";

    private CarriablesInventoryButton? carriablesInventoryButton;

    protected override void OnAwake()
    {
        base.OnAwake();
        ResourceId = "main_ui_bottom_left";
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        if (GetComponentByName<ButtonUI>("Animations Button") is { } animations)
        {
            animations.Clicked += OpenAnimations;
            animations.Button.SwitchesBack = true;
        }

        // A layout without this button ends the setup here. The wrapper then stays null, which
        // OnDisposed allows for.
        if (GetComponentById<ButtonUI>(BackpackButton) is not { } backpack)
            return;

        carriablesInventoryButton = new CarriablesInventoryButton(backpack);
        carriablesInventoryButton.OpenCarriables += () => Open(ChatroomShopManagerEventType.OpenCarriablesInventory);
    }

    protected override void OnDisposed()
    {
        carriablesInventoryButton?.Dispose();
        base.OnDisposed();
    }

    private static void OpenAnimations()
    {
        // The quest step is not awaited, so the shop event goes out without waiting for its
        // result.
        _ = IntroQuest.TryComplete(CancellationToken.None, IntroQuestId.intro_quest_2022_explore_2a_Mood);
        Open(ChatroomShopManagerEventType.OpenAnimationsShop);
    }

    private static void Open(ChatroomShopManagerEventType shop) => EventBus.Instance.Publish(new ChatroomShopManagerEvent(shop));
}
