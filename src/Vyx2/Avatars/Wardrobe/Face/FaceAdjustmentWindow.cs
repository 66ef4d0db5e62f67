using Vyx2.Shops;
using Zephra.Avatars;

namespace Vyx2.Avatars;

/// <summary>The window with the face sliders for the item that the player clicked last in a shop.</summary>
public sealed class FaceAdjustmentWindow : FaceAdjustmentWindowBase
{
    public void SetupRenderers()
    {
        ItemRelation = Managers.GlobalValuesManager.Get<TargetItemRelation, VYXItemRelation>();
        ShowSliders();
    }

    public override void CloseByClick() => Close();

    protected override void OnLoaded()
    {
        base.OnLoaded();
        SetupRenderers();
    }
}
