using Vyx2.Shops;

namespace Vyx2.Rooms;

/// <summary>Shows a pet in a list of owned items. Pets that cannot walk with their owner are greyed out.</summary>
public sealed class PetInventoryItemRenderer : GenericItemRenderer
{
    public SceneObject? GrayOverlay { get; set; }

    protected override void Render()
    {
        SetUsable(true);
        base.Render();
        if (Model is VYXItemRelation item && item.HasTagId(ItemTags.Pet) && !item.HasTagId(ItemTags.Companion))
            SetUsable(false);
    }

    protected override void ResetView()
    {
        base.ResetView();
        SetUsable(true);
    }

    private void SetUsable(bool isUsable)
    {
        MainButton?.IsInteractable = isUsable;
        GrayOverlay?.SetActive(!isUsable);
    }
}
