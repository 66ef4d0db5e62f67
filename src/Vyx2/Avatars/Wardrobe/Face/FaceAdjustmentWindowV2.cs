using Vyx2.Shops;

namespace Vyx2.Avatars;

/// <summary>The sliders of the item that its opener names, or else of the selected one.</summary>
public sealed class FaceAdjustmentWindowV2 : FaceAdjustmentWindowBase
{
    /// <summary>Raised when the player is done.</summary>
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

    /// <summary>A layout that is at hand has loaded before the opener could name the item.</summary>
    private async Task ShowWhenNamed()
    {
        await App.Loop.EndOfFrame(Lifetime);
        ItemRelation ??= Selection.Item as VYXItemRelation;
        ShowSliders();
    }
}
