namespace Vyx2.Creations;

/// <remarks>The buttons over the links of a movie follow them while they move.</remarks>
public sealed partial class MovieViewer
{
    /// <summary>The buttons over the links; null for a link without a target.</summary>
    private readonly Dictionary<UGCElement, ArtbookWidgetButton?> widgetButtonRelations = [];

    private void SetupWidgets(UGCElement element)
    {
        if (element.GetModel() is not WidgetElementModel widget)
            return;

        if (!widgetButtonRelations.ContainsKey(element))
            widgetButtonRelations[element] = CreateWidgetButton(widget, element);
        if (widget.Type == UGCElementType.WidgetClear)
            element.Active = false;
    }

    private void MoveLinks()
    {
        foreach (var (element, button) in widgetButtonRelations)
        {
            if (!element.IsAlive())
                continue;

            // A link that is an invisible area is never drawn, but its button is active while the clip shows the link.
            if (element.GetModel()?.Type == UGCElementType.WidgetClear)
                element.SceneObject.SetActive(false);
            if (button.IsAlive())
                button.SceneObject.SetActive(!OverlayVisible && element.Active);
        }
    }
}
