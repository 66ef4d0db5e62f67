using System.Numerics;
using Zephra.UI;

namespace Vyx2.Creations;

public abstract partial class BasePublishUgcSequence
{
    protected virtual string JokerPanelContainerID => "39e1ba32-ceab-45fb-b7a9-a221ba744fc2";

    protected virtual string EditorButtonsContainerID => "e9ed9b7a-bbf4-4513-b84e-7e79783b2c61";

    protected virtual string ShopContainerID => "012bcbbc-6eeb-475a-a5f5-abd775c6f531";

    protected abstract string GetUnownedTitleId { get; }

    protected virtual string GetUnownedBodyId => "VYX2_DRESSUP_UNOWNED_BODY";

    protected virtual string GetUnownedViewButtonId => "VYX2_UGC_VIEWNOW";

    protected virtual string GetUnownedCancelButtonId => "VYX2_BACK";

    private static void SetVisible(string containerId, bool visible) => Managers.UIManager.GetInstance<ContainerUI>(containerId)?.Visible = visible;

    /// <summary>Offers the player to buy or remove the items that he does not own. Returns true if some remain and prevent publishing.</summary>
    private async Task<bool> PromptAboutUnownedItems(CancellationToken token)
    {
        var question = GenericPopupBuilder.Create().WithHeader(GetUnownedTitleId).WithBody(GetUnownedBodyId);
        if (await question.Ask(GetUnownedViewButtonId, GetUnownedCancelButtonId, token) != true)
            return true;

        ArtBookEditor.Instance?.Deselect();
        bool? stillHasUnowned = null;
        unownedItemsSelectorController.Show(hasUnowned => stillHasUnowned = hasUnowned);
        SetEditorButtonsEnabled(false);
        try
        {
            await App.Loop.Until(() => stillHasUnowned is not null, token);
        }
        finally
        {
            SetEditorButtonsEnabled(true);
        }

        // The item panel of an element that was selected beside the list would still refuse to delete it.
        ArtBookEditor.Instance?.Deselect();
        return stillHasUnowned != false;
    }

    /// <summary>Shows or hides the editor's buttons. The item panel is scaled to zero instead of hidden, so that it keeps its place.</summary>
    private void SetEditorButtonsEnabled(bool enabled)
    {
        SetVisible(ShopContainerID, enabled);
        SetVisible(EditorButtonsContainerID, enabled);
        Managers.UIManager.GetInstance<ContainerUI>(JokerPanelContainerID)?.Transform.LocalScale = enabled ? Vector3.One : Vector3.Zero;
    }
}
