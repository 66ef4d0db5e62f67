/*
 * OnCreated looks up the row and its three tabs by name and ties each tab to an option and to the
 * event type that its click publishes. A click highlights its tab directly. Other code steers the
 * row through the public methods or through ShopTopButtonBehaviourEvent, which leads to the same
 * methods. Visibility and highlight are separate: Highlight only swaps the two backgrounds of each
 * tab, even while the row is hidden.
 */
using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>The row of tabs above the shop for an avatar. It finds its parts by their names.</summary>
public sealed class ShopTopButtonContainerBehaviour : Component
{
    private ContainerUI mainContainer = null!;
    private Tab mine = null!;
    private Tab friend = null!;
    private Tab shop = null!;

    /// <summary>
    /// Usable only once OnCreated has set all three fields.
    /// </summary>
    private IEnumerable<Tab> Tabs => [mine, friend, shop];

    /// <summary>Shows the given tabs and hides the others.</summary>
    public void SetTabsVisibility(ShopTopButtonOptions topButtonOptions)
    {
        // None is 1, not 0, so HasFlag really tests a bit. Mine with Shop is 10 and shows the row;
        // None with Mine is 3 and hides it.
        SetVisible(!topButtonOptions.HasFlag(ShopTopButtonOptions.None));
        // In a hidden row the tabs keep the visibility they had.
        if (!mainContainer.Visible)
            return;

        foreach (var tab in Tabs)
            tab.Container.Visible = topButtonOptions.HasFlag(tab.Option);
    }

    /// <summary>Highlights the given tab. "Shop" leaves the highlight unchanged, because the player's click has already set it.</summary>
    public void SetSelectedTab(ShopTopButtonOptions selectedTopButton)
    {
        if (selectedTopButton == ShopTopButtonOptions.Shop)
            return;

        // This compares the whole value, not single flags. Mine with Friend, 6, shows the row but
        // moves no highlight.
        SetVisible(selectedTopButton != ShopTopButtonOptions.None);
        if (selectedTopButton == ShopTopButtonOptions.Mine)
            HighlightDefault();
        else if (selectedTopButton == ShopTopButtonOptions.Friend)
            HighlightFriend();
    }

    public void SetVisible(bool isVisible) => mainContainer.Visible = isVisible;

    public void HighlightDefault() => Highlight(mine);

    public void HighlightFriend() => Highlight(friend);

    protected override void OnCreated()
    {
        mainContainer = Find("Buttons Container TOGGLE");
        mine = CreateTab(ShopTopButtonOptions.Mine, "My Content Container TOGGLE", ShopTopCategorySelectedEventType.Mine);
        friend = CreateTab(ShopTopButtonOptions.Friend, "Friend's Content Container TOGGLE", ShopTopCategorySelectedEventType.Friend);
        shop = CreateTab(ShopTopButtonOptions.Shop, "Shop Content Container TOGGLE", ShopTopCategorySelectedEventType.Shop);
        this.Listen<ShopTopButtonBehaviourEvent>(ShopTopButtonBehaviourEventAction);
        // Highlight goes through all three tabs, so they must exist by now.
        HighlightDefault();
    }

    private ContainerUI Find(string name) => Named<ContainerUI>(this, name);

    /// <summary>
    /// Inactive parts are searched too, since a part may start hidden. First throws if no part has
    /// the name, so renaming one in the scene breaks the creation of the row.
    /// </summary>
    private static T Named<T>(Component above, string name)
        where T : UIBase => above.GetAllInChildren<T>(includeInactive: true).First(part => part.SceneObject.Name == name);

    private Tab CreateTab(ShopTopButtonOptions option, string name, ShopTopCategorySelectedEventType type)
    {
        var container = Find(name);
        // The backgrounds are searched below the tab's own container, because their names are the
        // same in each tab.
        var tab = new Tab(option, container, Named<ImageUI>(container, "Background Selected"), Named<ImageUI>(container, "Background Unselected"));
        container.GetInChildren<ButtonUI>(includeInactive: true)!.Clicked += () =>
        {
            EventBus.Instance.Publish(new ShopTopCategorySelectedEvent(type));
            Highlight(tab);
        };
        return tab;
    }

    private void Highlight(Tab chosen)
    {
        foreach (var tab in Tabs)
        {
            // Records compare by value. The options differ, so just one tab equals the chosen one.
            tab.Selected.Visible = tab == chosen;
            tab.Unselected.Visible = tab != chosen;
        }
    }

    private void ShopTopButtonBehaviourEventAction(ShopTopButtonBehaviourEvent e)
    {
        switch (e.Type)
        {
            case ShopTopButtonBehaviourEventType.Visible:
                SetVisible(true);
                break;
            case ShopTopButtonBehaviourEventType.Hidden:
                SetVisible(false);
                break;
            case ShopTopButtonBehaviourEventType.HighlightDefault:
                HighlightDefault();
                break;
            case ShopTopButtonBehaviourEventType.HighlightFriend:
                HighlightFriend();
                break;
        }
    }

    private sealed record Tab(ShopTopButtonOptions Option, ContainerUI Container, ImageUI Selected, ImageUI Unselected);
}
