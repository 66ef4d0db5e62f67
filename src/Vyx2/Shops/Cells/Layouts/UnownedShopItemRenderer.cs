/*
 * Shows clothes on sale in a layout with its own ids and reserves extra height for the price.
 * Setup builds a state controller that includes the take-off buttons. A click runs the base
 * behaviour, then hands the cell to the dressing room's selection switch if AddToAvatar is set,
 * and finally reports the intro steps.
 */
using System.Numerics;
using Vyx2.Quests;
using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>A cell of the clothes shop. A click lets the avatar try the item on.</summary>
public class UnownedShopItemRenderer : WearableShopItemRendererUnowned
{
    private const string ContentContainer = "2c20a932-7a06-4321-92a9-7c67d454cf8f";
    private const string OutlineDeselected = "19936c32-010f-4369-8dc3-1487de2d4d7c";
    private const string TakeOffInUseButton = "93264ba5-9255-4439-abb6-876c4637265c";
    private const string Ribbon = "ac64c7e7-0106-4bd8-ae9d-70c40fa9754f";

    /// <summary>
    /// Both are reported at every click, whichever step the player is at.
    /// </summary>
    private static readonly IntroQuestId[] IntroSteps =
        [IntroQuestId.intro_quest_2022_dressup_1_ShopContainer, IntroQuestId.intro_quest_2022_dressup_1_DressingShopContainer];

    /// <summary>
    /// UnownedShopItemRendererWithGenderIcon turns this off during setup. The base click and the
    /// intro steps still run then.
    /// </summary>
    public bool AddToAvatar { get; set; } = true;

    /// <summary>
    /// Fixed, whereas the horizontal and vertical cells measure their layout.
    /// </summary>
    public override float AspectRatio => 0.81f;

    protected override PartIds Parts { get; } = new(
        Button: "445fffab-84bf-49e9-8d7a-ed069332e890",
        Snapshot: "84f933df-4759-424f-953c-73161b481dc7",
        PriceText: "e5399f4e-ef0e-41d4-8e0f-191c02ca3046",
        CurrencyIcon: "4b9320e6-8407-4a4f-909d-06b975c5e6b2",
        CurrencyContainer: "ed8822ef-2588-4a9e-be87-82bdc72e86b3");

    public override string GetResourceId() => "vyx_shop_item_renderer";

    /// <summary>
    /// With a price bar 30 high, a base size of (100, 120) becomes (100, 150). The container must
    /// have been found, so call this only after setup.
    /// </summary>
    public override Vector2 CalculateSpace(bool isVertical, RectTransform panel) =>
        base.CalculateSpace(isVertical, panel) + new Vector2(0f, CurrencyContainer!.RectTransform.Height);

    protected override void SetupComponents()
    {
        base.SetupComponents();
        StateController = new ShopItemRendererStateController(
            content: GetComponentById(ContentContainer),
            borderSelected: GetComponentById(GenericShopCell.OutlineSelected),
            borderIsUsing: GetComponentById(OutlineDeselected),
            unequipIsUsing: GetComponentById<ButtonUI>(TakeOffInUseButton),
            unequipSelected: GetComponentById<ButtonUI>(GenericShopCell.TakeOffSelectedButton));
    }

    protected override void Click()
    {
        base.Click();
        if (AddToAvatar)
            DressingRoomSwitchItemSelected.ExecuteSwitchSelection(this);
        // The calls are detached, so the click does not wait for them, and a failure in one does
        // not keep the other from starting.
        foreach (var step in IntroSteps)
            IntroQuest.TryComplete(CancellationToken.None, step).Detach("A step of the intro was lost");
    }

    protected override UIBase? GetTagContainer() => GetComponentById(Ribbon);
}
