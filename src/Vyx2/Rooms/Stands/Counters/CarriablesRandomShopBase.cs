/*
 * Runs a stand with a question before the purchase: buybutton_01 shows it, BackBtn hides it and
 * BuyBtn buys. Buying closes the stand and triggers the item action of the current prop in the
 * chat room. Only the prop's id is passed on; the price given to the constructor is just
 * displayed.
 */
using Zephra.UI;

namespace Vyx2.Rooms;

/// <summary>A stand that sells a random item. The room's server chooses the item and charges the price that is set for the prop's trigger.</summary>
public abstract class CarriablesRandomShopBase(string layoutId, string price, string priceTextId) : StandScreen(layoutId)
{
    /// <summary>
    /// Set by the first click on BuyBtn and not reset, so one screen triggers at most one purchase,
    /// even if the button is clicked again.
    /// </summary>
    private bool hasBought;

    protected virtual string MissingPropMessage => "No Perform Item Action Trigger Handler action in Interactions. Please add one before showing the UI";

    protected override void SetupComponents()
    {
        base.SetupComponents();
        var (question, buyButton) = (GetComponentByName<ContainerUI>("physical_shop_popup")!, GetComponentByName<ButtonUI>("BuyBtn")!);
        GetComponentByName<ButtonUI>("buybutton_01")!.Clicked += () => question.Visible = true;
        GetComponentByName<ButtonUI>("BackBtn")!.Clicked += () => question.Visible = false;
        buyButton.Clicked += ClickedBuyRandomGift;
        GetComponentByName<UIBase>("currency_glintcoin_01")!.Visible = true;
        Part<TextUI>(priceTextId).SetValueOverride(price);
        buyButton.SetText(price);
        question.Visible = false;
    }

    private void ClickedBuyRandomGift()
    {
        if (hasBought)
            return;

        hasBought = true;
        Close();
        if (PerformItemTriggerHandler.PropId is { } propId)
        {
            // The popup is told first, so that it already expects the surprise when the room
            // answers the action.
            SurprisePopup.Expect();
            CurrentMultiplayerChatRoom.Value?.TriggerItemAction(propId);
            return;
        }

        // Reached only without a prop id: the stand has closed, but no action was triggered.
        Report.Error(MissingPropMessage);
    }
}
