using Vyx2.Shops;

namespace Vyx2.Avatars;

/// <summary>The window with the face sliders for the item that the opener has set. If none is set, they belong to the selected item.</summary>
public sealed class FaceAdjustmentWindowV2 : FaceAdjustmentWindowBase
{
    /// <summary>Raised when the player closes the window with its button.</summary>
    public event Action<VYXItemRelation?>? OnAdjustableItemChanged;

    public override void CloseByClick()
    {
        OnAdjustableItemChanged?.Invoke(ItemRelation);
        Close();
    }

    protected override void OnLoaded()
    {
        base.OnLoaded();
        ShowWhenNamed().Detach("The sliders of the face could not be shown");
    }

    /// <summary>Waits until the end of the frame, because a cached layout loads before the opener can set the item.</summary>
    private async Task ShowWhenNamed()
    {
        await App.Loop.EndOfFrame(Lifetime);
        ItemRelation ??= Selection.Item as VYXItemRelation;
        ShowSliders();
    }
}
