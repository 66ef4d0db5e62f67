using Engine.UI;

namespace Zephra.UI;

/// <summary>Where the list stands, and how code moves it.</summary>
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

    /// <summary>Stops one view before the end.</summary>
    public void ScrollToEnd()
    {
        if (scrollRect.IsAlive())
            ScrollToPosition(scrollRect.EndScrollPosition - GetRectSizeBasedOnLayout(View!));
    }

    /// <summary>Shows an element of the first column, or row, at the far edge of the view.</summary>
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

    /// <summary>Also while all models fit into the view.</summary>
    public bool IsAtEnd => GetGlobalPosition() >= (scrollRect.OrNull()?.EndScrollPosition ?? 0f) - 1f;

    /// <summary>What stands at the beginning of the view; negative among models that were added in front.</summary>
    public float GetGlobalPosition() => scrollRect.OrNull()?.GlobalScrollPosition ?? 0f;

    public float GetCurrentLength()
    {
        var length = 0f;
        foreach (var panel in panelsList)
            length = MathF.Max(length, panel.GetCurrentLength());
        return length;
    }

    public bool CanBeDragged() => GetCurrentLength() > latestListSize.Y;

    /// <summary>How many models stand behind those that have renderers. Screens fetch their next page by it.</summary>
    public int ModelsToDisplayLeftEndOfList() => panelsList.Sum(static panel => panel.PanelElements.Count - panel.NextModelToAppendIndex);

    public int ModelsToDisplayLeftStartOfList() => panelsList.Sum(static panel => panel.LastModelPrependedIndex);

    /// <summary>Lets the column of a model hold a row that sizes none of its children.</summary>
    public void SetupLayoutGroup(object model)
    {
        var panel = FindPanel(model) ?? throw new ArgumentException($"The list has no place for {model}.", nameof(model));
        var group = panel.GetOrAdd<RowGroup>();
        group.ControlsWidth = group.ControlsHeight = false;
        group.ExpandsWidth = group.ExpandsHeight = false;
        group.ScalesWidth = group.ScalesHeight = false;
    }

    /// <summary>Content that has become shorter leaves no empty view.</summary>
    private void KeepInBounds()
    {
        if (scrollRect.IsAlive() && scrollRect.GlobalScrollPosition > scrollRect.EndScrollPosition)
            ScrollToEndPosition();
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
