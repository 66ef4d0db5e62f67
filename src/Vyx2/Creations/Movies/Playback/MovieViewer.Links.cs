namespace Vyx2.Creations;

/// <remarks>The buttons over the links of a movie move with them.</remarks>
public sealed partial class MovieViewer
{
    /// <summary>Null for a link that leads nowhere.</summary>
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

            // What is only an area stays invisible, while its button goes by what the clip says of it.
            if (element.GetModel()?.Type == UGCElementType.WidgetClear)
                element.SceneObject.SetActive(false);
            if (button.IsAlive())
                button.SceneObject.SetActive(!OverlayVisible && element.Active);
        }
    }
}
