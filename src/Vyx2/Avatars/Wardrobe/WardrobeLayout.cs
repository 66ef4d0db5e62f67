/*
 * Holds the ids by which the dressing screens find the containers, buttons and tab pictures of one
 * shared layout. Find turns a container's id into the RectTransform of its open instance, so that
 * other code can place its own UI there, and MarkTab switches the pictures of one tab. The class
 * keeps no state, and an id changed here must match the layout again.
 */
using Zephra.UI;

namespace Vyx2.Avatars;

/// <summary>The layout that all dressing screens share, and the ids of its containers.</summary>
public static class WardrobeLayout
{
    public const string Id = "bb80a9d4-86f4-43a5-bea2-33dfc691b539";
    public const string ResourceId = "clothes_shop_containing_layout";

    /// <summary>The container that slides when the player changes the tab.</summary>
    public const string SlidingContainer = "99598616-632f-4fef-9db3-45722e93038f";

    public const string ShopContainer = "035e7e54-85e4-4630-9624-458e75085085";

    /// <summary>The container for lists and sliders, which open above the shop.</summary>
    public const string PopupContainer = "96f6d510-0b4b-4640-b392-de1822adc572";

    public const string ColorPickerContainer = "df4539c5-9f12-49db-ac60-d3bef0013e39";
    public const string JokerPanelContainer = "b87adce8-b4ab-48b4-80eb-4266426b89f5";
    public const string BasketButtonContainer = "e957dca0-f513-477d-b0e5-fd9e26512941";
    internal const string CreateLooksButton = "64f6ab11-1515-4de1-9312-46a8509f1cb5";
    internal const string DoneButton = "8767e9e6-7484-4f0b-8944-d70d47197b65";
    private const string ClothesChosen = "530bf164-9cd5-4ee7-88a0-9fbc92fa7c3e";
    private const string ClothesInactive = "9edc0191-d147-425d-afc8-84543afd8fc9";
    private const string BeautyChosen = "b66c1506-6ae6-4604-b836-f2ed1636cf57";
    private const string BeautyInactive = "09dff8c4-3479-421e-baa5-3481eb7e9152";
    private const string LooksChosen = "28da7853-d7b2-4444-bbf9-793a58b85874";
    private const string LooksInactive = "1aa8b9ca-c79f-4fd8-b91f-855c259a6c84";

    /// <summary>
    /// Throws instead of returning null, so a caller that may run before the screen has loaded must
    /// check GetInstance first, as WhatAreYouWearingSelectorController does.
    /// </summary>
    public static RectTransform Find(string containerId) =>
        Managers.UIManager.GetInstance(containerId)?.RectTransform ?? throw new InvalidOperationException($"No open screen has the place {containerId}.");

    /// <summary>Shows a tab as selected or not selected.</summary>
    public static void MarkTab(UILoadable layout, WardrobeModel.Tab tab, bool isActive)
    {
        // Each tab has two pictures, of which exactly one is visible afterwards. Beauty with
        // isActive false, for example, hides BeautyChosen and shows BeautyInactive. Any value
        // other than Clothes or Beauty is treated as Looks.
        var (active, inactive) = tab switch
        {
            WardrobeModel.Tab.Clothes => (ClothesChosen, ClothesInactive),
            WardrobeModel.Tab.Beauty => (BeautyChosen, BeautyInactive),
            _ => (LooksChosen, LooksInactive),
        };
        layout.Part(active).Visible = isActive;
        layout.Part(inactive).Visible = !isActive;
    }
}
