using Engine.UI;
using Zephra.Creations;
using Zephra.UI;

namespace Vyx2.Creations;

/// <summary>A tile with a creation that can become the target of a link.</summary>
public sealed class VYX2UgcBrowserItemWidgetRenderer : VYX2UgcBrowserItemRenderer, ISelectable
{
    protected override bool HasPrivacyToggle => false;

    [Authored]
    private Button LinkOptionToggleButton { get; set; } = null!;

    /// <summary>Visible on the selected tile.</summary>
    [Authored]
    private SceneObject LinkOptionContainer { get; set; } = null!;

    [Authored]
    private Button LinkButton { get; set; } = null!;

    public void Select() => LinkOptionContainer.SetActive(true);

    public void Deselect() => LinkOptionContainer.SetActive(false);

    public override void Reset()
    {
        Deselect();
        base.Reset();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        LinkOptionToggleButton.Clicked.Add(() => OnClicked(new ItemRendererEventArgs(Ugc?.Id ?? "", "selected")));
        LinkButton.Clicked.Add(OnClickedLinkButton);
    }

    private void OnClickedLinkButton()
    {
        var picture = Ugc!.Resources.FindLast(resource => resource.Type == UgcManager.SnapshotIdentifier)?.Id ?? "";
        if (ArtBookEditor.Instance.OrNull() is { } editor && editor.GetSelectedElement() is WidgetElement link)
        {
            link.SetUGCLink(Ugc.Id, picture);
            editor.Deselect();
            editor.SetSelectedElement(link);
        }

        Managers.ViewManager.CloseAll<UgcBrowserView>(force: true);

        // The author could follow a link to his own private creation, and would not notice that nobody else can.
        if (Ugc.PrivacyStatus == PrivacyStatusStrings.Private)
            GenericPopupHelper.ShowPopup("VYX2_COMPETITION_PRIVATE_HEADLINE", "VYX2_LINK_PRIVATE", "OK", closeClickOutside: true, PersistentState.NOT_PERSISTANT);
    }
}
