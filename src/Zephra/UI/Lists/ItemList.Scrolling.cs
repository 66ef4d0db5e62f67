using Engine.UI;

namespace Zephra.UI;

/// <summary>This part holds the scroll position of the list and the methods that change it.</summary>
public partial class ItemList
{
    public void ScrollToPosition(float position)
    {
        if (!scrollRect.IsAlive())
            return;

        var moved = scrollRect.ScrollTo(position);
        OnScroll(moved, moved, jumpElements: true);
    }

    public void ScrollToEndPosition() => ScrollToPosition(scrollRect.OrNull()?.EndScrollPosition ?? 0f);

    /// <summary>Scrolls to one view length before the end.</summary>
    public void ScrollToEnd()
    {
        if (scrollRect.IsAlive())
            ScrollToPosition(scrollRect.EndScrollPosition - GetRectSizeBasedOnLayout(View!));
    }

    /// <summary>Scrolls until an element of the first column or row lies at the far edge of the view.</summary>
    public void ScrollToElementIndex(int index)
    {
        if (panelsList.Count == 0 || index >= panelsList[0].PanelElements.Count)
            return;

        var element = panelsList[0].PanelElements[index];
        ScrollToPosition(element.GlobalPosition + element.GetSizeBasedOnLayout() - GetRectSizeBasedOnLayout(panelsList[0].Rectangle));
    }

    public void ScrollToLastElement()
    {
        if (panelsList.Count > 0 && panelsList[0].PanelElements.Count is > 0 and var count)
            ScrollToElementIndex(count - 1);
    }

    /// <summary>Whether the list is scrolled to its end; also true if all models fit into the view.</summary>
    public bool IsAtEnd => GetGlobalPosition() >= (scrollRect.OrNull()?.EndScrollPosition ?? 0f) - 1f;

    /// <summary>The position at the beginning of the view; it is negative among models that were added at the beginning.</summary>
    public float GetGlobalPosition() => scrollRect.OrNull()?.GlobalScrollPosition ?? 0f;

    public float GetCurrentLength()
    {
        var length = 0f;
        foreach (var panel in panelsList)
            length = MathF.Max(length, panel.GetCurrentLength());
        return length;
    }

    public bool CanBeDragged() => GetCurrentLength() > latestListSize.Y;

    /// <summary>The number of models after those that have renderers. Screens use it to decide when to load the next page.</summary>
    public int ModelsToDisplayLeftEndOfList() => panelsList.Sum(static panel => panel.PanelElements.Count - panel.NextModelToAppendIndex);

    public int ModelsToDisplayLeftStartOfList() => panelsList.Sum(static panel => panel.LastModelPrependedIndex);

    /// <summary>Adds a row group to the panel that holds a model. The group does not change the sizes of its children.</summary>
    public void SetupLayoutGroup(object model)
    {
        var panel = FindPanel(model) ?? throw new ArgumentException($"The list has no place for {model}.", nameof(model));
        var group = panel.GetOrAdd<RowGroup>();
        group.ControlsWidth = group.ControlsHeight = false;
        group.ExpandsWidth = group.ExpandsHeight = false;
        group.ScalesWidth = group.ScalesHeight = false;
    }

    /// <summary>Scrolls back if the content has become shorter and the view would show empty space.</summary>
    private void KeepInBounds()
    {
        if (scrollRect.IsAlive() && scrollRect.GlobalScrollPosition > scrollRect.EndScrollPosition)
            ScrollToEndPosition();
    }

    private void SoftenEnds()
    {
        if (scrollRect.IsAlive() && mask.IsAlive())
            SoftEnds.Fade(mask, !isBuiltVertical, GetGlobalPosition() - scrollRect.StartScrollPosition, scrollRect.EndScrollPosition - GetGlobalPosition());
    }

    private void OnScrolled(float moved, float asked) => OnScroll(moved, asked, jumpElements: false);

    private void OnScroll(float restrictedDeltaMovement, float intentDeltaMovement, bool jumpElements)
    {
        for (var i = 0; isDoneBuildingLayout && i < panelsList.Count; i++)
        {
            panelsList[i].UpdateRenderersPosition(restrictedDeltaMovement);
            if (jumpElements)
                panelsList[i].CalculateNextModelToBeDisplayed();
        }

        Receivers.Tell(
            OnScrollEvent, (List: this, Moved: restrictedDeltaMovement, Asked: intentDeltaMovement),
            static (receiver, scroll) => receiver(scroll.List, scroll.Moved, scroll.Asked));
    }
}
